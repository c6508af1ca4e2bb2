/*
 * Shows bars over a labelled axis and lets the user pick one by tapping. `useChart` supplies the
 * mapping for the drawing, while a tap is mapped back from canvas to data units here and matched
 * with the nearest bar. Children are drawn last, over the bars and axes.
 */
import type { PropsWithChildren } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { colorTokens } from "@/design/tokens"
import type { Range } from "@/domain/numbers"
import { BarChart, type BarPoint } from "./BarChart"
import type { ChartFont } from "./CenteredSkiaText"
import { ChartCanvas, useChart } from "./ChartCanvas"
import { VerticalLine } from "./ChartLines"
import { nearestIndex, project } from "./geometry"
import { useTouchGesture } from "./useTouchGesture"
import { XAxis } from "./XAxis"

const SIDE_MARGIN = 10
/**
 * One look for both horizontal axes and the vertical line at 0.
 */
const AXIS = { color: colorTokens.content.subtle, strokeWidth: 0.5 }

type HistogramProps = PropsWithChildren<{
  /** In ascending x. */
  data: readonly BarPoint[]
  xDomain: Range
  yDomain: Range
  /** The x to label on the bottom axis. */
  labels?: readonly number[]
  labelFormatter?: (value: number, index: number) => string
  /** Receives the index of the bar nearest to a tap. */
  onSelect?: (index: number) => void
  font?: ChartFont
  height?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}>

export const Histogram = ({
  data,
  xDomain,
  yDomain,
  labels = [],
  labelFormatter,
  onSelect,
  font,
  height = 200,
  children,
  ...canvasProps
}: HistogramProps) => {
  // The tap mapping below uses the same margin, so the two must change together.
  const { chart, onLayout } = useChart({ xDomain, yDomain, height, marginLeft: SIDE_MARGIN })
  const tapHandlers = useTouchGesture({
    // On a canvas 320 wide with the domain [0, 10], the span 10 to 310 is mapped, so a tap at 160
    // becomes 5. Without data there is no nearest bar and `onSelect` isn't called.
    onTouch: ({ x }) => {
      // Touches count up to the same distance from both edges.
      const touched = project(x, [SIDE_MARGIN, chart.canvas.width - SIDE_MARGIN], xDomain)
      if (data.length) onSelect?.(nearestIndex(data, touched))
    },
  })
  // The first axis marks the value 0 and asks for no labels; the second carries them. The line at
  // x = 0 appears only if the domain contains 0.
  return (
    <ChartCanvas {...canvasProps} {...{ chart, onLayout, tapHandlers, height }}>
      <BarChart data={data} font={font} withAnimation />
      <XAxis yValue={0} labelCount={0} lineProps={AXIS} />
      <XAxis
        yCanvasOffset={24}
        labels={labels}
        labelCount={labels.length}
        labelFormatter={labelFormatter}
        lineProps={AXIS}
        font={font}
      />
      <VerticalLine x={0} {...AXIS} />
      {children}
    </ChartCanvas>
  )
}
