import { useId, useMemo } from "react"

import { toPen } from "@/design/legible"
import { Defs, LinearGradient, Path, Stop } from "@/platform/media/svg"
import { ClipBox } from "./ClipBox"
import { useCanvasPoints, useChartContext } from "./chartContext"
import { curvePath, type Point } from "./geometry"
import { useRunningNumber } from "./useRunningNumber"

type LineChartProps = {
  /** In the order in which the curve passes them. */
  data: readonly Point[]
  color: string
  /** The curve's opacity at its first point; it rises to 1 at the last. */
  startOpacity?: number
  /** From 0, the smoothest curve, to 1, straight pieces. */
  tension?: number
  strokeWidth?: number
  /** Draws the curve from its first point to its last when it first shows. */
  withAnimation?: boolean
  animationDuration?: number
}

export const LineChart = ({
  data,
  color: hue,
  startOpacity = 1,
  tension,
  strokeWidth = 2,
  withAnimation = false,
  animationDuration = 1000,
}: LineChartProps) => {
  const gradientId = useId()
  const color = toPen(hue)
  const { plot, xOnCanvas } = useChartContext()
  const points = useCanvasPoints(data)
  const path = useMemo(() => curvePath(points, tension), [points, tension])
  const drawnShare = useRunningNumber(1, { isAnimated: withAnimation, duration: animationDuration })
  if (!data.length) return null

  const start = xOnCanvas(data[0].x)
  const end = xOnCanvas(data[data.length - 1].x)
  return (
    <ClipBox {...plot} right={drawnShare < 1 ? start + (end - start) * drawnShare : plot.right}>
      <Defs>
        <LinearGradient
          id={gradientId}
          gradientUnits="userSpaceOnUse"
          x1={start}
          x2={end}
          y1={0}
          y2={0}
        >
          <Stop offset={0} stopColor={color} stopOpacity={startOpacity} />
          <Stop offset={1} stopColor={color} />
        </LinearGradient>
      </Defs>
      <Path
        d={path}
        fill="none"
        stroke={startOpacity < 1 ? `url(#${gradientId})` : color}
        strokeWidth={strokeWidth}
      />
    </ClipBox>
  )
}
