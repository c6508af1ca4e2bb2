/*
 * Shows a title and Markdown text straight from the route's parameters, under a cover, without a
 * request.
 */
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CoverHeader } from "./CoverHeader"

/** An explanation whose text is in the parameters. */
const InfoScreen = () => {
  // The insets are applied by hand, as a safe area around the screen would keep the picture from
  // reaching under the status bar.
  const { top, bottom } = useSafeAreaInsets()
  const { title, content = "", cover } = useScreenParams(COMMON_SCREEN_STACK.INFO_SCREEN)
  return (
    <Stack.Scroll grow paddingBottom={bottom} showsVerticalScrollIndicator={false}>
      <CoverHeader cover={cover} backVariant="subtleInverse" topInset={top} />
      <Stack padding={16} gap={16}>
        <Text font="h1" role="heading">
          {title}
        </Text>
        <Markdown content={content} />
      </Stack>
    </Stack.Scroll>
  )
}

export default InfoScreen
