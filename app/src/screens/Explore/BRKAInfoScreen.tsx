/*
 * Shows the logo on a coloured panel and the text about the show below it. The back button lies
 * over the panel inside the scroll view, so it scrolls away with the rest.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import { Image } from "@/design/Image"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/** Presents the television show that the videos are from. */
const BRKAInfoScreen = () => {
  const { t } = useTranslation()
  // The inset is used as padding of the content, not of the scroll view: the panel starts below
  // the status bar, yet can move under it while scrolling.
  const { top } = useSafeAreaInsets()
  const marginBottom = useMarginBottom(16)
  return (
    <Stack.Scroll
      grow
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: top, paddingBottom: marginBottom }}
    >
      <Stack height={200} color="primary" radius="xl" overflow="hidden">
        <Image
          source={require("@/resources/images/logo-BRKA.webp")}
          contentFit="contain"
          style={{ width: "100%", height: "100%" }}
        />
        <Stack.Absolute top={16} left={16}>
          <BackButton />
        </Stack.Absolute>
      </Stack>
      <Stack padding={16}>
        <Text>{t("EXPLORE.BRKA.INFO")}</Text>
      </Stack>
    </Stack.Scroll>
  )
}

export default BRKAInfoScreen
