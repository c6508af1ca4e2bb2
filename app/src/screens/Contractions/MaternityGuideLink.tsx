/*
 * Links to the guide in the user's language about when to go to the maternity ward. The sentence
 * is split into two texts so that its first part can take the accent colour.
 */
import { useTranslation } from "react-i18next"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useLocale } from "@/store/localeHooks"

import { getMaternityGuide } from "./maternityGuide"

export const MaternityGuideLink = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.INFO" })
  // Looked up on render, so the link follows a change of locale.
  const slug = getMaternityGuide(useLocale().locale)
  return (
    <Pressable
      role="link"
      feedback="opacity"
      padding={12}
      onPress={() => navigate(COMMON_SCREEN_STACK.GUIDE_SLIDER, { slug })}
    >
      <Text font="bodyMdBold" align="center">
        <Text font="bodyMdBold" color="accentPrimary">
          {t("DESCRIPTION")}
        </Text>
        {t("DESCRIPTION2")}
      </Text>
    </Pressable>
  )
}
