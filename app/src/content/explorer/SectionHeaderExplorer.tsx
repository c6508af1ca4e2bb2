/*
 * Puts a heading above an optional second line in a quieter colour; an empty `subtitles` draws
 * nothing, and the padding of 16 at the sides is there only on request.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface SectionHeaderExplorerProps {
  title: string
  subtitles?: string
  withPadding?: boolean
  style?: StyleProp<ViewStyle>
}

export const SectionHeaderExplorer = ({
  title,
  subtitles,
  withPadding = false,
  style,
}: SectionHeaderExplorerProps) => (
  <Stack gap={8} paddingHorizontal={withPadding ? 16 : 0} style={style}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    {subtitles ? <Text color="secondary">{subtitles}</Text> : null}
  </Stack>
)
