/*
 * Shows a card with a picture on one side and, on the other, a description, the partner's logo and
 * a hint that there is more. The whole card is the button: a press anywhere on it opens the info
 * screen, so the hint needs no handler of its own. It takes no props, so a list can add it as a
 * row without loading anything for it.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

/** Presents the television show that the videos are from. */
export const BRKABanner = () => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORE.BRKA" })
  return (
    <Card
      direction="row"
      marginHorizontal={16}
      marginBottom={8}
      onPress={() => navigate(COMMON_SCREEN_STACK.BRKA_INFO_SCREEN)}
    >
      <Image source={require("@/resources/images/BRKA.webp")} style={{ width: 91, height: 136 }} />
      <Stack grow padding={12} justify="space-between">
        <Stack grow justify="center" gap={8}>
          <Text font="bodyMdBold">{t("DESCRIPTION")}</Text>
          <Stack.Row align="center" gap={4}>
            <Text font="bodyXs">{t("PARTNER")}</Text>
            <Image
              source={require("@/resources/images/logo-BRKA.webp")}
              contentFit="contain"
              aria-label="BRKA"
              style={{ width: 60, height: 24 }}
            />
          </Stack.Row>
        </Stack>
        <Text font="bodyXs" align="right">
          {t("MORE")}
        </Text>
      </Stack>
    </Card>
  )
}
