/*
 * Draws one bar per data point, from the zero line to the point's value, inside the plot area.
 * `BarChart` converts data units to canvas units and applies the growth animation; `BarComponent`
 * knows canvas units only and adds the gradient and the label. Since the animated end is passed
 * down, the label travels with the growing bar.
 */
import { useId } from "react"

import { toPen } from "@/design/legible"
import { colorTokens } from "@/design/tokens"
import { Defs, LinearGradient, Path, Stop } from "@/platform/media/svg"
import { CenteredSkiaText, type ChartFont } from "./CenteredSkiaText"
import { ClipBox } from "./ClipBox"
import { useChartContext } from "./chartContext"
import { barPath, type Point } from "./geometry"
import { useRunningNumber } from "./useRunningNumber"

/** A bar between 0 and `y`, centred on `x`. */
export type BarPoint = Point & { color?: string; label?: string; withLabel?: boolean }

const LABEL_DISTANCE = 4

/**
 * All four numbers are canvas coordinates or lengths, not data values.
 */
type BarComponentProps = Omit<BarPoint, keyof Point> & {
  left: number
  width: number
  /** The values at both ends of the bar. */
  from: number
  to: number
  font?: ChartFont
}

export const BarComponent = ({
  left,
  width,
  from,
  to,
  color: hue = colorTokens.content.secondary,
  label = "",
  withLabel,
  font,
}: BarComponentProps) => {
  // Each bar needs an id of its own, because its gradient runs between its own two ends.
  const id = useId()
  const color = toPen(hue)
  // Canvas y grows downwards, so a positive value ends at a smaller y than it starts. A value of 0
  // counts as above, which puts its label over the line.
  const isAbove = to <= from
  return (
    <>
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} x2={0} y1={from} y2={to}>
          <Stop offset={0} stopColor={color} stopOpacity={0.4} />
          <Stop offset={1} stopColor={color} />
        </LinearGradient>
      </Defs>
      <Path d={barPath({ left, width, from, to, radius: 6 })} fill={`url(#${id})`} />
      {withLabel && (
        <CenteredSkiaText
          x={left}
          tileWidth={width}
          y={isAbove ? to - LABEL_DISTANCE : to + LABEL_DISTANCE}
          position={isAbove ? "bottom" : "top"}
          text={label}
          font={font}
          color={color}
        />
      )}
    </>
  )
}

type BarChartProps = {
  /**
   * x serves as the React key and must therefore be unique.
   */
  data: readonly BarPoint[]
  /** Width of a bar in the units of x. */
  barAmplitude?: number
  /** Makes the bars grow when they first appear. */
  withAnimation?: boolean
  animationDuration?: number
  font?: ChartFont
}

export const BarChart = ({
  data,
  barAmplitude = 0.8,
  withAnimation = false,
  animationDuration = 1000,
  font,
}: BarChartProps) => {
  const { plot, xOnCanvas, yOnCanvas } = useChartContext()
  const grownShare = useRunningNumber(1, { isAnimated: withAnimation, duration: animationDuration })
  // Growth is measured from here: with zero at 150, a value at 50 and a share of 0.5, the bar ends
  // at 150 - 100 * 0.5 = 100.
  const zero = yOnCanvas(0)
  return (
    <ClipBox {...plot}>
      {data.map(({ x, y, ...look }) => {
        // The bar spreads equally to both sides: x = 3 with an amplitude of 0.8 covers 2.6 to 3.4.
        const left = xOnCanvas(x - barAmplitude / 2)
        return (
          <BarComponent
            key={x}
            {...look}
            left={left}
            width={xOnCanvas(x + barAmplitude / 2) - left}
            from={zero}
            to={zero + (yOnCanvas(y) - zero) * grownShare}
            font={font}
          />
        )
      })}
    </ClipBox>
  )
}
