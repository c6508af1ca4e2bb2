import { toInk } from "@/design/legible"
import { fontTokens } from "@/design/tokens"
import { Text, type TextProps } from "@/platform/media/svg"

/** A face and a size, as the text styles of the design system name them. */
export type ChartFont = { fontFamily: string; fontSize: number }

/** Which part of the text is placed at `y`: its upper edge, its middle or its baseline. */
export type TextPosition = "top" | "middle" | "bottom"

/** Height of digits and capital letters, as a share of the font size. */
const CAPITAL_HEIGHT = 0.72

export const baselineOf = (y: number, position: TextPosition, { fontSize }: ChartFont) => {
  const height = fontSize * CAPITAL_HEIGHT
  return y + { top: height, middle: height / 2, bottom: 0 }[position]
}

export type CenteredSkiaTextProps = Omit<TextProps, "x" | "y" | "children" | "color"> & {
  x: number
  y: number
  text: string
  color?: string
  font?: ChartFont
  /** Centres the text in a column that starts at x. */
  tileWidth?: number
  position?: TextPosition
}

export const CenteredSkiaText = ({
  x,
  y,
  text,
  color,
  font = fontTokens.tag,
  tileWidth = 0,
  position = "bottom",
  ...props
}: CenteredSkiaTextProps) => (
  <Text
    {...props}
    x={x + tileWidth / 2}
    y={baselineOf(y, position, font)}
    textAnchor="middle"
    fill={toInk(color)}
    fontFamily={font.fontFamily}
    fontSize={font.fontSize}
  >
    {text}
  </Text>
)
