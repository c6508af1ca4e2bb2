import { useMemo } from "react"

import { G, Path } from "@/platform/media/svg"
import { ClipBox } from "./ClipBox"
import { useChartContext } from "./chartContext"
import { areaPath, type Point, project } from "./geometry"

export type Area = { data: readonly Point[]; color: string }

/** Fills the plot area from its bottom up to each curve. Later areas cover earlier ones. */
export const AreaCharts = ({ areas }: { areas: readonly Area[] }) => {
  const { plot, xDomain, yDomain, xOnCanvas } = useChartContext()
  const { left, right, top, bottom } = plot
  const [xStart, xEnd] = xDomain
  const [yStart, yEnd] = yDomain

  // Drawn once for the full range: zooming only stretches the drawings, which is fast.
  const drawings = useMemo(
    () =>
      areas.map(({ data, color }, index) => {
        const points = data.map(({ x, y }) => ({
          x: project(x, [xStart, xEnd], [left, right]),
          y: project(y, [yStart, yEnd], [bottom, top]),
        }))
        // biome-ignore lint/suspicious/noArrayIndexKey: two areas can share a colour.
        return <Path key={index} d={areaPath(points, bottom)} fill={color} />
      }),
    [areas, xStart, xEnd, yStart, yEnd, left, right, top, bottom],
  )
  const start = xOnCanvas(xStart)
  const stretch = (xOnCanvas(xEnd) - start) / (right - left)
  return (
    <ClipBox {...plot}>
      <G transform={`matrix(${stretch} 0 0 1 ${start - left * stretch} 0)`}>{drawings}</G>
    </ClipBox>
  )
}
