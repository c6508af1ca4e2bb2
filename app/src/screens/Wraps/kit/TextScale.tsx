import { Text, type TextProps } from "@/design/Text"
import { DEVICE_CONSTANTS, fontTokens } from "@/design/tokens"
import { getTextScale } from "@/platform/device/textSize"

import { getFittingSize } from "./fitText"
import { SLIDE_MARGIN } from "./slideSizes"

const { WINDOW_WIDTH, WINDOW_HEIGHT } = DEVICE_CONSTANTS
/** Scales large texts down on low screens. */
const LOW_SHARE = Math.min(1, WINDOW_HEIGHT / 780)
/** Texts of this size don't grow with the phone's text size. */
const LARGE = 40

interface TextScaleProps extends Omit<TextProps, "font"> {
  children: string
  font?: keyof typeof fontTokens
  maxFontSize?: number
  /** In points; the width of the slide when absent. */
  width?: number
}

/**
 * A text in the largest size that fits its lines, without breaking or cutting a word at any text
 * size of the phone.
 */
export const TextScale = ({
  children,
  font = "bodyMd",
  maxFontSize = 100,
  numberOfLines = 1,
  width = WINDOW_WIDTH - 2 * SLIDE_MARGIN,
  style,
  ...props
}: TextScaleProps) => {
  const largest = maxFontSize * (maxFontSize < LARGE ? getTextScale() : LOW_SHARE)
  const fontSize = getFittingSize(children, { width, lines: numberOfLines, largest })
  return (
    <Text
      color="primaryInverse"
      {...props}
      maxFontSizeMultiplier={1}
      style={[fontTokens[font], { fontSize, lineHeight: Math.ceil(fontSize * 1.2) }, style]}
    >
      {children}
    </Text>
  )
}
