import type { ViewStyle } from "react-native"
import {
  type ContentColor,
  parseRadius,
  parseThemeColor,
  type Radius,
  type SurfaceColor,
  useAccentColor,
} from "./colors"
import { type LayoutProps, parseStyles, splitStylesProps, useShallowStable } from "./layoutProps"
import type { AccentName } from "./tokens"

export type BoxProps = LayoutProps & {
  /** Colour of the background. */
  color?: SurfaceColor
  borderColor?: ContentColor
  radius?: Radius
  /** For the box's own colours. */
  accent?: AccentName
  /** For everything inside, and for the box itself without an `accent`. */
  accentScope?: AccentName
}

/** Splits properties into the style of a box and what its view takes as it is. */
export const useBox = <Props extends BoxProps>({
  color,
  borderColor,
  radius,
  accent: ownAccent,
  accentScope,
  ...props
}: Props) => {
  const [layoutProps, viewProps] = splitStylesProps(props)
  const accent = useAccentColor(ownAccent ?? accentScope)
  const boxStyle: ViewStyle = useShallowStable({
    ...(color && { backgroundColor: parseThemeColor({ color, accent, group: "surface" }) }),
    ...(borderColor && {
      borderColor: parseThemeColor({ color: borderColor, accent, group: "content" }),
    }),
    ...(radius && { borderRadius: parseRadius(radius) }),
    ...parseStyles(layoutProps),
  })
  return { boxStyle, viewProps, accentScope }
}
