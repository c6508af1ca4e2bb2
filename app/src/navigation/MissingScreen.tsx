/*
 * Draws a pictogram and a translated title in the middle of the common placeholder.
 * ScreenPlaceholder supplies the safe area and, where there is a way back, the back button, so the
 * component takes no props.
 */
import { useTranslation } from "react-i18next"

import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { ScreenPlaceholder } from "./ScreenPlaceholder"

/** Shown for every route whose screen isn't built yet. */
export const MissingScreen = () => {
  const { t } = useTranslation()
  return (
    <ScreenPlaceholder testID="missingScreen">
      <Stack grow align="center" justify="center" gap={16}>
        <Pictogram name="ChickInEgg" accent="lilac" size={96} />
        <Text font="h2" align="center">
          {t("GLOBAL.NO_RESOURCE.TITLE_INCOMING")}
        </Text>
      </Stack>
    </ScreenPlaceholder>
  )
}
