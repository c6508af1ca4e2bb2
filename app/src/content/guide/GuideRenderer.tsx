import { memo, useMemo } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"

import { type GuideTheme, guideTheme } from "../thumbnails/accents"
import { guideRules, markdownStyles } from "./guideMarkdown"
import { removePageTitle } from "./pages"

interface GuideRendererProps {
  /** The markdown of one page. */
  content: string
  themeType: GuideTheme
  width: number
  style?: StyleProp<ViewStyle>
}

/** In signs; a longer text fills its page in normal letters. */
const SHORT = 320

/** One page of a guide; its text stands in the middle, like on a slide. */
export const GuideRenderer = memo(({ content, themeType, width, style }: GuideRendererProps) => {
  const { bottom } = useSafeAreaInsets()
  const text = removePageTitle(content)
  const isShort = text.length < SHORT
  const styles = useMemo(() => markdownStyles(themeType, isShort), [themeType, isShort])
  const { background } = guideTheme[themeType]
  return (
    <Stack.Scroll
      grow
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[
        {
          width,
          flexGrow: 1,
          justifyContent: "center",
          paddingBottom: bottom + 40,
          backgroundColor: background,
        },
        style,
      ]}
    >
      <Markdown
        content={text}
        overriddenStyles={styles}
        overriddenRules={guideRules}
        style={{ padding: 24 }}
      />
    </Stack.Scroll>
  )
})
