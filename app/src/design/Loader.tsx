/*
 * Shows the platform's activity indicator in a content colour of the theme, resolved for the given
 * accent.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native"
import { type ContentColor, parseThemeColor, useAccentColor } from "./colors"
import type { AccentName } from "./tokens"

/**
 * A number bypasses these names, which is how a button gives its loader the size of its icon.
 */
const SIZES = { xs: 14, sm: 20, lg: 40 }

export type LoaderProps = {
  size?: keyof typeof SIZES | number
  color?: ContentColor
  accent?: AccentName
  style?: StyleProp<ViewStyle>
}

export const Loader = ({ size = "sm", color = "primary", accent, style }: LoaderProps) => (
  <ActivityIndicator
    style={style}
    size={typeof size === "number" ? size : SIZES[size]}
    color={parseThemeColor({ color, accent: useAccentColor(accent), group: "content" })}
  />
)
