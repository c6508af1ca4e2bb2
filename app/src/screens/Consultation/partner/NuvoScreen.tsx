/*
 * Introduces the partner with a picture and a short text. The button opens the partner's website
 * at once, while the link in the text leads to the details first.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { IllustratedPage } from "../IllustratedPage"
import { openNuvo } from "./openNuvo"

const NuvoScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.NUVO" })
  // Without the parameter the chat's address is used, the same default as on the details screen.
  const { isFromChat = true } = useScreenParams(COMMON_SCREEN_STACK.NUVO_SCREEN)
  // Hands the flag on, as the details screen has the same button and would otherwise fall back to
  // the chat's address.
  const goToDetail = () => navigate(COMMON_SCREEN_STACK.NUVO_DETAILS, { isFromChat })
  return (
    <IllustratedPage
      icon="custom:nuvo_info"
      footer={
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("BUTTON")}
          onPress={() => openNuvo(isFromChat)}
        />
      }
    >
      <Text font="h2" role="heading">
        {t("TITLE")}
      </Text>
      <Text>
        {t("MESSAGE")}
        <Text color="accentPrimary" decorationLine="underline" role="link" onPress={goToDetail}>
          {t("LINK")}
        </Text>
      </Text>
    </IllustratedPage>
  )
}

export default NuvoScreen
