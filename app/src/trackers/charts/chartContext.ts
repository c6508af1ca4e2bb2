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
  /** The visible part of the x range; all of it when absent. */
  xDisplayedDomain?: Range
}

/** Converts between the data of a chart and its canvas. */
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

/** Converts a point of the canvas into one of the data. */
export const pointInData = (
  { x, y }: Point,
  { plot, xDisplayedDomain, yDomain }: SkiaChartContext,
): Point => ({
  x: project(x, [plot.left, plot.right], xDisplayedDomain),
  y: project(y, [plot.bottom, plot.top], yDomain),
})

/** Used outside a chart: the values of marks are then points of the canvas. */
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

/** The visible points, with their positions on the canvas. */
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
