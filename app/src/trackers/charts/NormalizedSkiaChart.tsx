/*
 * Assembles a complete chart of measures from the simpler marks. The points are first reduced to
 * those inside `xDomain`, and this reduced list feeds the curve, the dots and the search for a
 * tapped point, so one index means the same everywhere. All marks are built once as `marks` and
 * then placed in a container with or without zoom. The containers supply the chart context from
 * which the marks take their positions.
 */
import { type PropsWithChildren, useMemo } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { colorTokens } from "@/design/tokens"
import type { Range } from "@/domain/numbers"
import { type Area, AreaCharts } from "./AreaCharts"
import { axisLabels } from "./axisLabels"
import type { ChartFont } from "./CenteredSkiaText"
import { ChartContainer } from "./ChartContainer"
import type { LineLook } from "./ChartLines"
import type { ChartMargins } from "./chartContext"
import { Grid } from "./Grid"
import { nearestIndex, type Point } from "./geometry"
import { LineChart } from "./LineChart"
import { type ChartPoint, PointChart } from "./PointChart"
import { XAxis } from "./XAxis"
import { YAxis } from "./YAxis"
import { ZoomContainer } from "./ZoomContainer"

type NormalizedSkiaChartProps = PropsWithChildren<
  ChartMargins & {
    /** Areas under the curve; from the highest to the lowest they leave bands between them. */
    referenceData?: readonly Area[]
    /**
     * May reach beyond `xDomain`. The order matters, since the curve passes the points as they are
     * listed.
     */
    plottedData: readonly ChartPoint[]
    xDomain: Range
    yDomain: Range
    lineColor?: string
    /** Index among the points inside `xDomain`. */
    selectedPoint?: number
    /** Receives the index, among the points inside `xDomain`, of the one nearest to a tap. */
    onSelect?: (index: number, touch: Point) => void
    horizontalGridProps?: LineLook
    /**
     * Each part has its own default: `{ count: 3 }` keeps a `minStep` of 1.
     */
    yLabels?: { count?: number; minStep?: number }
    tension?: number
    zoomEnabled?: boolean
    font?: ChartFont
    height?: number
    style?: StyleProp<ViewStyle>
    testID?: string
  }
>

/**
 * A constant rather than a `[]` default, which would be a new array on each render and make
 * `AreaCharts` compute its drawings again.
 */
const NO_AREAS: readonly Area[] = []

/** Measures over time: bands of normal values, axes, a curve and its points. */
export const NormalizedSkiaChart = ({
  referenceData = NO_AREAS,
  plottedData,
  xDomain,
  yDomain,
  lineColor = colorTokens.surface.primaryInverse,
  selectedPoint,
  onSelect,
  horizontalGridProps,
  yLabels: { count = 5, minStep = 1 } = {},
  tension,
  zoomEnabled = true,
  marginTop = 8,
  font,
  height = 200,
  children,
  ...containerProps
}: NormalizedSkiaChartProps) => {
  const [xStart, xEnd] = xDomain
  // Both ends of the range are included. The list keeps its identity until the data or the range
  // changes, so that paths memoized from it can be reused.
  const points = useMemo(
    () => plottedData.filter(({ x }) => x >= xStart && x <= xEnd),
    [plottedData, xStart, xEnd],
  )
  // Axis and grid share this list, which keeps every grid line at a label's height.
  const yValues = axisLabels(...yDomain, count, minStep)
  // `touch.x` is compared directly with the x of the points, so it has to arrive in data units. An
  // empty range reports nothing.
  const selectNearest = (touch: Point) => {
    if (points.length) onSelect?.(nearestIndex(points, touch.x), touch)
  }

  // The order decides what covers what: the areas come before the grid, which would otherwise
  // vanish beneath them, then follow the curve, its dots and the caller's own marks.
  const marks = (
    <>
      <XAxis font={font} labelCount={5} yCanvasOffset={24} />
      <YAxis font={font} yValues={yValues} />
      <AreaCharts areas={referenceData} />
      <Grid yGridValues={yValues} horizontalGridProps={horizontalGridProps} />
      <LineChart
        data={points}
        color={lineColor}
        startOpacity={0.6}
        tension={tension}
        withAnimation
      />
      <PointChart data={points} color={lineColor} selectedPoint={selectedPoint} />
      {children}
    </>
  )

  const props = { ...containerProps, xDomain, yDomain, marginTop, height }
  return zoomEnabled ? (
    <ZoomContainer {...props} onTouch={selectNearest}>
      {marks}
    </ZoomContainer>
  ) : (
    <ChartContainer {...props}>{marks}</ChartContainer>
  )
}
