/*
 * Provides the measured surface on which the marks of a chart are drawn. `useChart` combines the
 * canvas size with domains and margins into one chart object, and `ChartCanvas` reports its layout
 * back through `onLayout`. Once a width has arrived, the marks are rendered and read that object
 * from the context. The two are separate so that a caller can use the chart object itself, for
 * instance to interpret taps.
 */
import { type PropsWithChildren, useMemo } from "react"
import {
  type GestureResponderHandlers,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"

import { Svg } from "@/platform/media/svg"
import {
  ChartContext,
  type ChartDomains,
  type ChartMargins,
  createChartContext,
  type SkiaChartContext,
} from "./chartContext"
import { useCanvasLayout } from "./useCanvasLayout"

export type ChartProps = PropsWithChildren<
  ChartDomains & ChartMargins & { height?: number; style?: StyleProp<ViewStyle>; testID?: string }
>

/** Measures the canvas of a chart and maps its data onto it. */
export const useChart = ({
  height,
  xDomain: [xStart, xEnd],
  yDomain: [yStart, yEnd],
  xDisplayedDomain: [start, end] = [xStart, xEnd],
  marginLeft,
  marginRight,
  marginTop,
  marginBottom,
}: ChartDomains & ChartMargins & { height?: number }) => {
  const { canvas, onLayout } = useCanvasLayout(height)
  // The domains are taken apart into numbers because the dependencies are compared by identity. A
  // caller may pass a new `[0, 10]` on each render without causing a new chart object, which would
  // redraw whatever reads the context.
  const chart = useMemo(
    () =>
      createChartContext({
        canvas,
        xDomain: [xStart, xEnd],
        yDomain: [yStart, yEnd],
        xDisplayedDomain: [start, end],
        marginLeft,
        marginRight,
        marginTop,
        marginBottom,
      }),
    [
      canvas,
      xStart,
      xEnd,
      yStart,
      yEnd,
      start,
      end,
      marginLeft,
      marginRight,
      marginTop,
      marginBottom,
    ],
  )
  return { chart, onLayout }
}

type ChartCanvasProps = PropsWithChildren<{
  /**
   * Must come from the same `useChart` call as `onLayout`; otherwise the width never reaches this
   * chart and it stays empty.
   */
  chart: SkiaChartContext
  onLayout: (event: LayoutChangeEvent) => void
  tapHandlers?: GestureResponderHandlers
  height?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}>

/** The drawing surface of a chart, as wide as its parent; empty until its width is known. */
export const ChartCanvas = ({
  chart,
  onLayout,
  tapHandlers,
  height,
  style,
  testID,
  children,
}: ChartCanvasProps) => (
  <View
    {...tapHandlers}
    onLayout={onLayout}
    testID={testID}
    style={[styles.canvas, { height }, style]}
  >
    {chart.canvas.width > 0 && (
      <Svg width={chart.canvas.width} height={chart.canvas.height}>
        <ChartContext value={chart}>{children}</ChartContext>
      </Svg>
    )}
  </View>
)

/**
 * With "box-only" the view itself is the target of touches, never a mark inside it, so touch
 * locations are relative to the canvas.
 */
const styles = StyleSheet.create({
  canvas: { overflow: "hidden", userSelect: "none", pointerEvents: "box-only" },
})
