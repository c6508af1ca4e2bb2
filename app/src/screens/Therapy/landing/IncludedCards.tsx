/*
 * Shows what a programme contains as a grid of two rows with two cards each, and below it a
 * full-width card for the consultation when the caller asks for one. The items are fixed in the
 * code, and only their labels are translated.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * The second entry is the end of a translation key, read under the INCLUDED.ITEMS prefix.
 */
const ITEMS: [PictogramName, label: string][] = [
  ["Content", "CONTENT"],
  ["List", "EXERCISES"],
  ["Graph", "TRACKERS"],
  ["Conversation", "COMMUNITY"],
]
/**
 * The second row takes whatever is left, so a fifth item would make it a row of three.
 */
const ROWS = [ITEMS.slice(0, 2), ITEMS.slice(2)]
const HEIGHT = 160

/**
 * The large icon is positioned absolutely and comes first, so it lies behind the label without
 * taking room from it.
 */
const IncludedConsultationCard = ({ label }: { label: string }) => (
  <Card color="accentPrimary" height={152} padding={16} gap={8} justify="center">
    <Stack.Absolute top={0} right={0}>
      <Icon name="custom:health_pro_standing" size={152} color="background" />
    </Stack.Absolute>
    <Icon name="medical_services_fill" size={24} color="primaryInverse" />
    <Text font="bodyMdBold" color="primaryInverse">
      {label}
    </Text>
  </Card>
)

/** What comes with every programme, and the consultation that some include. */
export const IncludedCards = ({ withConsultation }: { withConsultation?: boolean | null }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.LANDING.INCLUDED.ITEMS",
  })
  // A row's key is the pictogram of its first item. A flex basis of 0 together with grow makes the
  // cards of a row equally wide, however long their labels are.
  return (
    <Stack gap={16}>
      {ROWS.map(row => (
        <Stack.Row key={row[0]?.[0]} gap={16}>
          {row.map(([pictogram, label]) => (
            <Card
              key={label}
              grow
              minHeight={HEIGHT}
              padding={16}
              gap={12}
              align="center"
              justify="center"
              style={{ flexBasis: 0 }}
            >
              <Pictogram name={pictogram} accent="mandarin" size={56} />
              <Text align="center">{t(label)}</Text>
            </Card>
          ))}
        </Stack.Row>
      ))}
      {withConsultation && <IncludedConsultationCard label={t("CONSULTATION")} />}
    </Stack>
  )
}
