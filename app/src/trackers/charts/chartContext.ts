import { createContext, useContext, useMemo } from "react"
import type { Range } from "@/domain/numbers"
import { type Point, pointsAround, project, type Size, thinOut } from "./geometry"

export type ChartMargins = {
  marginLeft?: number
  marginRight?: number
  marginTop?: number
  marginBottom?: number
}

export type ChartDomains = {
  /** The full x range, in the units of the data. */
  xDomain: Range
  yDomain: Range
  /** The part of the x range on show; all of it when absent. */
  xDisplayedDomain?: Range
}

/** How the marks of one chart get from the data to the canvas. */
export type SkiaChartContext = Required<ChartDomains> & {
  canvas: Size
  /** The edges of the plot area on the canvas. */
  plot: { left: number; right: number; top: number; bottom: number }
  xOnCanvas: (x: number) => number
  yOnCanvas: (y: number) => number
}

export const createChartContext = ({
  xDomain,
  yDomain,
  xDisplayedDomain = xDomain,
  canvas,
  marginLeft = 24,
  marginRight = 16,
  marginTop = 16,
  marginBottom = 24,
}: ChartDomains & ChartMargins & { canvas: Size }): SkiaChartContext => {
  const plot = {
    left: marginLeft,
    right: canvas.width - marginRight,
    top: marginTop,
    bottom: canvas.height - marginBottom,
  }
  return {
    xDomain,
    yDomain,
    xDisplayedDomain,
    canvas,
    plot,
    xOnCanvas: x => project(x, xDisplayedDomain, [plot.left, plot.right]),
    yOnCanvas: y => project(y, yDomain, [plot.bottom, plot.top]),
  }
}

/** The data place that a place on the canvas shows. */
export const pointInData = (
  { x, y }: Point,
  { plot, xDisplayedDomain, yDomain }: SkiaChartContext,
): Point => ({
  x: project(x, [plot.left, plot.right], xDisplayedDomain),
  y: project(y, [plot.bottom, plot.top], yDomain),
})

/** Outside a chart, marks take their values as places on the canvas. */
export const defaultSkiaChartContext: SkiaChartContext = {
  ...createChartContext({
    xDomain: [0, 10],
    yDomain: [0, 10],
    canvas: { width: 300, height: 300 },
  }),
  xOnCanvas: x => x,
  yOnCanvas: y => y,
}

export const ChartContext = createContext(defaultSkiaChartContext)

export const useChartContext = () => useContext(ChartContext)

/** The points that can be seen, with their places on the canvas. */
export const useCanvasPoints = <Item extends Point>(data: readonly Item[]): Item[] => {
  const { xDisplayedDomain, xOnCanvas, yOnCanvas } = useChartContext()
  return useMemo(
    () =>
      thinOut(
        pointsAround(data, xDisplayedDomain).map(point => ({
          ...point,
          x: xOnCanvas(point.x),
          y: yOnCanvas(point.y),
        })),
      ),
    [data, xDisplayedDomain, xOnCanvas, yOnCanvas],
  )
}
