/*
 * Draws one week's bars and an optional dashed line over a dot grid, with weekdays below and a
 * scale at the left when there is a line. The bars share one scale taken from their own values,
 * while the line gets its unit and bounds from fitLine, so bar heights and line heights can't be
 * compared. Layout comes first: as long as the measured width is 0, neither the drawing nor the
 * weekdays are rendered.
 */
import { useMemo } from "react"
import { StyleSheet, View } from "react-native"

import { toPen } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { addUnit, getDayText } from "@/domain/dates"
import { Circle, Path, Svg } from "@/platform/media/svg"
import { ClipBox } from "../ClipBox"
import { curvePath, project, type Size } from "../geometry"
import { useCanvasLayout } from "../useCanvasLayout"
import { useRunningNumber } from "../useRunningNumber"
import { Axis, CANVAS_HEIGHT } from "./Axis"
import { BarGroup } from "./Bars"
import { DotGrid } from "./DotGrid"
import type { BarSeries, LineSeries, WeekRange } from "./graphWeek"
import { fitLine, type LineScale } from "./lineScale"

/** The stroke of a line, also in the legend. */
export const LINE_STROKE = {
  strokeWidth: 2,
  strokeDasharray: "4 4",
  strokeLinecap: "round",
  strokeLinejoin: "round",
} as const

type LineProps = {
  values: readonly number[]
  color: string
  /**
   * The values at the bottom and the top edge of the canvas, equal to the outer labels of the y
   * axis.
   */
  bounds: LineScale["bounds"]
  canvas: Size
  startAnimation: boolean
}

const Line = ({ values, color, bounds, canvas, startAnimation }: LineProps) => {
  // The share of the width that the clip box lets through. At 0.5 on a canvas 280 wide, the line
  // shows up to x = 140.
  const drawnShare = useRunningNumber(1, { isAnimated: startAnimation, duration: 800 })
  const column = canvas.width / 7
  // Points stand in the middle of their day's column: with columns of 40, day 2 lies at x = 100.
  // The target range runs from the height to 0 because y grows downwards on the canvas.
  const points = values.map((value, day) => ({
    x: column * (day + 0.5),
    y: project(value, [bounds.min, bounds.max], [canvas.height, 0]),
  }))
  return (
    <ClipBox left={0} right={canvas.width * drawnShare} top={0} bottom={canvas.height}>
      {/* Nearly straight pieces: a rounder curve would dip below 0 beside a high day. */}
      <Path {...LINE_STROKE} d={curvePath(points, 0.9)} stroke={color} fill="none" />
      {points.length === 1 && <Circle cx={points[0].x} cy={points[0].y} r={3} fill={color} />}
    </ClipBox>
  )
}

export type AnimatedChartProps = {
  barData: readonly BarSeries[]
  lineData?: LineSeries
  weekRange: WeekRange
  startAnimation?: boolean
  /** Without it, only the grid and the axes are shown. */
  isGraphVisible?: boolean
}

export const AnimatedChart = ({
  barData,
  lineData,
  weekRange,
  startAnimation = false,
  isGraphVisible = true,
}: AnimatedChartProps) => {
  const { canvas, onLayout } = useCanvasLayout(CANVAS_HEIGHT)
  // Stays undefined without line data, which leaves out both the line and the y axis.
  const line = useMemo(() => lineData && fitLine(lineData), [lineData])
  // All seven days get a label, even when the series stop earlier in the week.
  const dates = Array.from({ length: 7 }, (_, day) =>
    getDayText(addUnit(weekRange.start, day, "days")),
  )
  const barValues = barData.flatMap(({ data }) => data.map(({ value }) => value))
  // Covers all series, so that bars of different series keep their proportions. Without values it
  // is Infinity to -Infinity, but then there is no bar to read it.
  const interval = { min: Math.min(...barValues), max: Math.max(...barValues) }

  // The y axis takes its width from the canvas, so the weekdays get the measured width and are
  // aligned to the right to stand under their columns.
  return (
    <Stack gap={4}>
      <Stack.Row gap={8} height={CANVAS_HEIGHT}>
        {line && <Axis.Y labels={line.scale.labels} unit={line.unit} />}
        <View onLayout={onLayout} style={styles.canvas}>
          {canvas.width > 0 && (
            <Svg width={canvas.width} height={canvas.height}>
              <DotGrid canvas={canvas} />
              {isGraphVisible && <BarGroup {...{ barData, interval, canvas, startAnimation }} />}
              {isGraphVisible && lineData && line && line.values.length > 0 && (
                <Line
                  values={line.values}
                  color={toPen(lineData.color)}
                  bounds={line.scale.bounds}
                  {...{ canvas, startAnimation }}
                />
              )}
            </Svg>
          )}
        </View>
      </Stack.Row>
      <Stack height={20} align="flex-end">
        {canvas.width > 0 && <Axis.X width={canvas.width} dates={dates} />}
      </Stack>
    </Stack>
  )
}

const styles = StyleSheet.create({ canvas: { flex: 1, overflow: "hidden" } })
