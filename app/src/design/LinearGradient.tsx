/*
 * Draws a linear gradient from a list of ready-made stops, whose colours are used as given,
 * without the theme. `GradientRoot` supplies the box and the identifier.
 */
import type { DimensionValue, StyleProp, ViewStyle } from "react-native"
import { Stop, LinearGradient as SvgGradient } from "@/platform/media/svg"
import { GradientRoot } from "./Gradient"

export type GradientStop = { offset: string; stopColor: string; stopOpacity: string }

type LinearGradientProps = {
  config: GradientStop[]
  width?: DimensionValue
  height?: DimensionValue
  style?: StyleProp<ViewStyle>
  horizontal?: boolean
  diagonal?: boolean
  /** Turns the diagonal: from the bottom left to the top right. */
  inverted?: boolean
}

/**
 * The order of the checks settles conflicts: `horizontal` wins over `diagonal`, and `inverted`
 * counts only together with `diagonal`. Without flags the gradient runs from top to bottom.
 */
const gradientLine = ({ horizontal, diagonal, inverted }: Omit<LinearGradientProps, "config">) => {
  if (horizontal) return { x1: "0", y1: "0", x2: "100%", y2: "0" }
  if (!diagonal) return { x1: "0", y1: "0", x2: "0", y2: "100%" }
  return inverted
    ? { x1: "0", y1: "100%", x2: "100%", y2: "0" }
    : { x1: "0", y1: "0", x2: "100%", y2: "100%" }
}

export const LinearGradient = ({ config, width, height, style, ...flags }: LinearGradientProps) => (
  <GradientRoot width={width} height={height} style={style}>
    {identifier => (
      <SvgGradient id={identifier} {...gradientLine(flags)}>
        {config.map(stop => (
          <Stop key={`${stop.offset}${stop.stopColor}${stop.stopOpacity}`} {...stop} />
        ))}
      </SvgGradient>
    )}
  </GradientRoot>
)
