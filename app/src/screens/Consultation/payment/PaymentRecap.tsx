/*
 * Sums up what is bought, for how much and when the card is charged. It only displays what it is
 * given and calculates nothing.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface PaymentRecapProps {
  /** In euros. */
  price: number
  /** When the card is charged, as text. */
  invoiceDate: string
}

/**
 * The price goes into the translated text as a plain number, so that text has to supply the
 * currency. The invoice date is shown unchanged, so the caller has to translate it.
 */
export const PaymentRecap = ({ price, invoiceDate }: PaymentRecapProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PAYMENT.RECAP" })
  return (
    <Card>
      <Stack gap={4} padding={16}>
        <Text font="bodyXsBold" color="secondary">
          {t("SUBSCRIPTION_TITLE")}
        </Text>
        <Text font="h3">{t("CONSULTATION")}</Text>
      </Stack>
      <Stack color="secondary" height={1} />
      <Stack gap={8} padding={16}>
        <Stack.Row align="center" gap={16}>
          <Text grow>{t("PRICE_TITLE")}</Text>
          <Text font="h4" testID="price">
            {t("PRICE", { price })}
          </Text>
        </Stack.Row>
        <Text font="bodySm" align="right">
          {invoiceDate}
        </Text>
      </Stack>
    </Card>
  )
}
