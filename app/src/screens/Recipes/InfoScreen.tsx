import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Image } from "@/design/Image"
import { Markdown } from "@/design/markdown/Markdown"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"

/** Presents who writes the recipes. */
const InfoScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.INFO" })
  const { top } = useSafeAreaInsets()
  const marginBottom = useMarginBottom(16)
  return (
    <Stack.Scroll
      grow
      gap={24}
      padding={16}
      paddingTop={top + 16}
      paddingBottom={marginBottom}
      showsVerticalScrollIndicator={false}
    >
      <NavBar title={t("NAME")} />
      <Image
        source={require("@/resources/images/recipe-author.webp")}
        size={0.4 * DEVICE_CONSTANTS.WINDOW_WIDTH}
        style={{ alignSelf: "center" }}
      />
      <Markdown.Memo content={t("CONTENT")} />
    </Stack.Scroll>
  )
}

export default InfoScreen
