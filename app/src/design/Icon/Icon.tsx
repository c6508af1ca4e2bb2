/*
 * Draws an icon by its name in a themed colour. `Icon` asks `getIcon` for a component, which comes
 * from a cache shared by all icons or is built from path data: a symbol from the first set or the
 * late one, or a custom drawing from the late set. The late sets may not be there yet, so a lookup
 * can fail now and succeed later. Colours are resolved per render and passed in as props, which
 * lets one cached drawing serve every colour and size.
 */
import type { ComponentType } from "react"
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Path, Svg, type SvgProps } from "@/platform/media/svg"
import { type ContentColor, parseThemeColor, useAccentColor } from "../colors"
import { toInk } from "../legible"
import type { AccentName } from "../tokens"
import type { CustomIcon } from "./custom"
import type { lateIcons } from "./lateIcons"
import { getLateIcons } from "./loadIcons"
import { symbols } from "./symbols"

type LateIcons = typeof lateIcons
type SymbolName = keyof typeof symbols | keyof LateIcons["symbols"]

export type IconName = SymbolName | `custom:${keyof LateIcons["custom"]}`

type DrawingProps = Omit<SvgProps, "fill"> & { fill?: boolean }

export type IconProps = Omit<DrawingProps, "color" | "style" | "opacity" | "width" | "height"> & {
  name: IconName
  size?: number | { width: number; height: number }
  color?: ContentColor
  secondaryColor?: ContentColor
  /** From 0 (all `color`) to 1 (all `secondaryColor`). */
  colorInterpolationFraction?: Animated.Value | Animated.AnimatedInterpolation<number>
  accent?: AccentName
  opacity?: number
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ViewStyle>
}

/**
 * Colour, stroke settings and `fill` are taken out here so that they don't reach `Svg` with the
 * other props. A symbol is a filled outline, so the stroke settings and `fill` have no effect on
 * it. Its y axis runs from -960 at the top to 0 at the bottom, hence the view box.
 */
const symbolDrawing =
  (path: string): ComponentType<DrawingProps> =>
  ({ color, strokeWidth, strokeLinecap, fill, ...props }) => (
    <Svg viewBox="0 -960 960 960" {...props}>
      <Path d={path} fill={color} />
    </Svg>
  )

/**
 * Strokes are measured in grid units and scale with the drawing: at size 20, a width of 2 comes
 * out at about 1.7 on a grid of 24, but at about 0.6 on one of 64.
 */
const customDrawing =
  ({ grid, lines, shapes }: CustomIcon): ComponentType<DrawingProps> =>
  ({ color, strokeWidth, strokeLinecap, fill, ...props }) => (
    <Svg viewBox={`0 0 ${grid} ${grid}`} {...props}>
      {shapes && <Path d={shapes} fill={color} fillRule="evenodd" />}
      {lines && (
        <Path
          d={lines}
          fill={fill ? color : "none"}
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap={strokeLinecap}
          strokeLinejoin="round"
        />
      )}
    </Svg>
  )

const CUSTOM = "custom:"
/**
 * Keyed by the full name, prefix included. The cache also keeps each component the same between
 * renders; a newly built one would make React unmount and remount the drawing.
 */
const drawings = new Map<string, ComponentType<DrawingProps>>()

type Drawn<Drawing> = Record<string, Drawing | undefined> | undefined

/** The outline of a Material Symbol. */
export const getSymbol = (name: string) => {
  const first: Drawn<string> = symbols
  const late: Drawn<string> = getLateIcons()?.symbols
  return first[name] ?? late?.[name]
}

const createDrawing = (name: string) => {
  if (name.startsWith(CUSTOM)) {
    const custom: Drawn<CustomIcon> = getLateIcons()?.custom
    const icon = custom?.[name.slice(CUSTOM.length)]
    return icon && customDrawing(icon)
  }
  const path = getSymbol(name)
  return path ? symbolDrawing(path) : undefined
}

/** The drawing of an icon; none for a name that no set holds. */
export const getIcon = (name: string): ComponentType<DrawingProps> | undefined => {
  const drawing = drawings.get(name) ?? createDrawing(name)
  // A miss isn't stored, so a name asked for before the late icons have arrived is looked up again
  // on the next render.
  if (drawing) drawings.set(name, drawing)
  return drawing
}

/**
 * Compared with the height: 32 still gets the ink colour, 33 keeps the plain one.
 */
const LARGEST_SIGN = 32

export const Icon = ({
  name,
  size = 20,
  color = "primary",
  secondaryColor,
  colorInterpolationFraction: fraction,
  accent: ownAccent,
  opacity = 1,
  style,
  iconStyle,
  strokeWidth = 2,
  strokeLinecap = "round",
  ...props
}: IconProps) => {
  const accent = useAccentColor(ownAccent)
  const box = typeof size === "number" ? { width: size, height: size } : size
  const Drawing = getIcon(name)

  // Large ones are pictures; the others are read like the text beside them.
  const shade = box.height > LARGEST_SIGN ? (parsed?: string) => parsed : toInk

  // Gives nothing for an unknown name, while the `View` around it still takes up the icon's box.
  const draw = (drawnColor: ContentColor) =>
    Drawing && (
      <Drawing
        {...props}
        {...box}
        style={iconStyle}
        strokeWidth={strokeWidth}
        strokeLinecap={strokeLinecap}
        color={shade(parseThemeColor({ color: drawnColor, accent, group: "content" }))}
      />
    )

  // `fraction` is an animated object, so it counts as present even while its value is 0. At 0.25
  // the first colour lies at opacity 0.75 over the second, which stays opaque. Without a label the
  // icon is hidden from screen readers.
  return (
    <View aria-hidden={!props.accessibilityLabel} style={[box, { opacity }, style]}>
      {fraction && secondaryColor ? (
        <>
          {draw(secondaryColor)}
          {/* The first colour fades away over the second: the same mix, without a new drawing. */}
          <Animated.View
            style={[StyleSheet.absoluteFill, { opacity: Animated.subtract(1, fraction) }]}
          >
            {draw(color)}
          </Animated.View>
        </>
      ) : (
        draw(color)
      )}
    </View>
  )
}
