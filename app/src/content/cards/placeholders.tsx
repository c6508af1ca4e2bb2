import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { borderRadius, DEVICE_CONSTANTS } from "@/design/tokens"

interface PlaceholderProps {
  style?: StyleProp<ViewStyle>
}

/**
 * Read once when the module loads, so the widths below don't follow a later change of the window.
 */
const { WINDOW_WIDTH } = DEVICE_CONSTANTS
/**
 * The picture (120), the padding on both sides (16) and the gap (8) take 144 of the 184. In a
 * window of 375 points a line is 191 wide, and the short last one about 134.
 */
const TEXT_WIDTH = WINDOW_WIDTH - 184

export const ContentCardPlaceholder = ({ style }: PlaceholderProps) => (
  <Card radius="lg" direction="row" gap={8} padding={8} style={style}>
    <PlaceholderLine width={120} height={120} style={{ borderRadius: borderRadius.md }} />
    <Stack gap={8}>
      <PlaceholderLine width={TEXT_WIDTH} height={16} />
      <PlaceholderLine width={TEXT_WIDTH} height={16} />
      <PlaceholderLine width={TEXT_WIDTH} height={16} />
      <PlaceholderLine width={0.7 * TEXT_WIDTH} height={12} />
    </Stack>
  </Card>
)

/**
 * The lines ask for the full window width, whatever the card's own width is. The 24 point square
 * with a radius of 12 becomes a circle, in the place of an author's face.
 */
export const ContentCardLargePlaceholder = ({ style }: PlaceholderProps) => (
  <Card radius="lg" style={style}>
    <PlaceholderLine width={WINDOW_WIDTH} height={160} />
    <Stack padding={8} gap={8}>
      <PlaceholderLine width={WINDOW_WIDTH} height={16} />
      <PlaceholderLine width={WINDOW_WIDTH} height={16} />
      <PlaceholderLine width={120} height={10} />
      <Stack.Row align="center" gap={8}>
        <PlaceholderLine width={24} height={24} style={{ borderRadius: 12 }} />
        <PlaceholderLine width={120} height={12} />
      </Stack.Row>
    </Stack>
  </Card>
)
