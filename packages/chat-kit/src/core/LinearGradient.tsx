/*
 * Fills a box of the given size with a gradient drawn as SVG. The direction flags become the two
 * end points of a line, along which the colour stops are spread.
 */
import { useId } from "react"
import { type DimensionValue, type StyleProp, View, type ViewStyle } from "react-native"
import { Defs, Rect, Stop, Svg, LinearGradient as SvgGradient } from "react-native-svg"

export interface GradientStop {
  /**
   * Also the React key of the stop, so each offset may occur only once in a gradient.
   */
  offset: string
  stopColor: string
  stopOpacity: number
}

interface LinearGradientProps {
  config: GradientStop[]
  width: DimensionValue
  height: DimensionValue
  horizontal?: boolean
  /** From corner to corner, downwards, or with `inverted` upwards. */
  diagonal?: boolean
  inverted?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * `horizontal` wins over `diagonal`, and `inverted` matters only for a diagonal. As y grows
 * downwards, an inverted diagonal runs from the bottom left (0%, 100%) to the top right (100%,
 * 0%).
 */
const getLine = ({ horizontal, diagonal, inverted }: Partial<LinearGradientProps>) => {
  if (horizontal) return { x1: "0%", y1: "0%", x2: "100%", y2: "0%" }
  if (!diagonal) return { x1: "0%", y1: "0%", x2: "0%", y2: "100%" }
  return inverted
    ? { x1: "0%", y1: "100%", x2: "100%", y2: "0%" }
    : { x1: "0%", y1: "0%", x2: "100%", y2: "100%" }
}

export const LinearGradient = ({
  config,
  width,
  height,
  style,
  ...direction
}: LinearGradientProps) => {
  // Drawings on one page share their names.
  const id = `gradient${useId().replace(/\W/g, "")}`
  return (
    <View style={[{ width, height }, style]}>
      <Svg width="100%" height="100%">
        <Defs>
          <SvgGradient id={id} {...getLine(direction)}>
            {config.map(stop => (
              <Stop key={stop.offset} {...stop} />
            ))}
          </SvgGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  )
}
