/*
 * Draws a linear gradient stretched over its parent, either from one colour into `secondary` or
 * through a given list of stops. Stops are keyed by their offset, so each offset may occur only
 * once in a list.
 */
import { StyleSheet } from "react-native"

import type { SurfaceColor } from "@/design/colors"
import { Gradient, type GradientStopProps } from "@/design/Gradient"
import type { StackProps } from "@/design/Stack"

interface GradientBackgroundProps extends Pick<StackProps, "height"> {
  color?: SurfaceColor
  /** In place of `color` above the page's own. */
  config?: GradientStopProps[]
}

/** Fills what it stands in. */
export const GradientBackground = ({
  color = "accentSecondary",
  config = [
    { offset: "0%", color },
    { offset: "100%", color: "secondary" },
  ],
  ...props
}: GradientBackgroundProps) => (
  <Gradient.Linear {...props} style={StyleSheet.absoluteFill}>
    {config.map(stop => (
      <Gradient.Stop key={String(stop.offset)} {...stop} />
    ))}
  </Gradient.Linear>
)
