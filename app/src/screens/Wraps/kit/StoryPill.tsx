import { StyleSheet, type ViewProps } from "react-native"
import Animated, { type AnimatedProps } from "react-native-reanimated"

import { WithAccentScope } from "@/design/colors"
import { Stack } from "@/design/Stack"
import {
  type AccentName,
  borderRadius,
  colorTokens,
  DEVICE_CONSTANTS,
  type FontName,
  fontTokens,
} from "@/design/tokens"

import { SLIDE_MARGIN } from "./slideSizes"
import { TextScale } from "./TextScale"

const { white, opacity } = colorTokens.primitives
/** Light enough for coloured letters. */
export const PALE = `${white}${opacity[90]}` as const

const PADDING = 16
const LABEL_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * (SLIDE_MARGIN + PADDING)

interface StoryPillTextProps extends AnimatedProps<ViewProps> {
  label: string
  font?: FontName
}

/** A label on a white pill. */
export const StoryPillText = ({
  label,
  font = "bodyXlBold",
  style,
  ...props
}: StoryPillTextProps) => (
  <Animated.View {...props} style={[styles.pill, style]}>
    <TextScale
      font={font}
      maxFontSize={fontTokens[font].fontSize}
      width={LABEL_WIDTH}
      color="accentPrimary"
      align="center"
    >
      {label}
    </TextScale>
  </Animated.View>
)

interface StoryPillTightTextProps extends StoryPillTextProps {
  /** Fills the pill with a pale shade of this accent instead of white. */
  accent?: AccentName
  /** "text" aligns the text with its surroundings, so that the pill extends beyond them. */
  boundingBox?: "body" | "text"
  /** The width for the text, in points. */
  width?: number
}

const REACH = 6

/** A word that looks marked by a highlighter. */
export const StoryPillTightText = ({
  label,
  font = "bodyXlBold",
  accent,
  boundingBox = "body",
  width = LABEL_WIDTH,
  style,
  ...props
}: StoryPillTightTextProps) => (
  <WithAccentScope accentScope={accent}>
    <Animated.View
      {...props}
      style={[boundingBox === "body" && { marginHorizontal: REACH }, styles.tight, style]}
    >
      <Stack
        position="absolute"
        top={0}
        bottom={0}
        left={-REACH}
        right={-REACH}
        radius="round"
        color={accent ? "accentSecondary" : PALE}
      />
      <TextScale
        font={font}
        maxFontSize={fontTokens[font].fontSize}
        width={width}
        color={accent ? "primary" : "accentPrimary"}
      >
        {label}
      </TextScale>
    </Animated.View>
  </WithAccentScope>
)

const styles = StyleSheet.create({
  pill: {
    alignSelf: "flex-end",
    minWidth: 80,
    paddingHorizontal: PADDING,
    paddingVertical: 4,
    borderRadius: borderRadius.round,
    backgroundColor: PALE,
  },
  tight: { alignSelf: "flex-start" },
})
