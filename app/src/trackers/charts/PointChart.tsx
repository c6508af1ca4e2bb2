/*
 * Draws the points of a series as dots, with a ring around the selected one and optional labels.
 * Dots of the same colour are merged into one path, so the number of dot elements depends on the
 * colours and not on the points. Ring and labels come later and therefore lie on top. The clip box
 * is widened at the sides by the radius of the ring, the largest mark.
 */
import { useMemo } from "react"

import { toPen } from "@/design/legible"
import { colorTokens } from "@/design/tokens"
import { Circle, Path } from "@/platform/media/svg"
import type { ChartFont } from "./CenteredSkiaText"
import { ClipBox } from "./ClipBox"
import { useCanvasPoints, useChartContext } from "./chartContext"
import { DomainText } from "./DomainText"
import { dotsPath, type Point } from "./geometry"

const RADIUS = 4
const SELECTED_RADIUS = 6

/**
 * x is also the key of a label, so labelled points need different x values.
 */
export type ChartPoint = Point & {
  /** Replaces the colour of the series. */
  color?: string
  withLabel?: boolean
  labelValue?: string
  /** "top" hangs the label under the point, "bottom" sets it above. */
  labelPosition?: "top" | "bottom"
}

type PointChartProps = {
  data: readonly ChartPoint[]
  color: string
  /** Index in `data`. */
  selectedPoint?: number
  /**
   * Spread last onto each label, so a colour given here wins over that of the series.
   */
  labelProps?: { font?: ChartFont; color?: string }
}

export const PointChart = ({ data, color: hue, selectedPoint, labelProps }: PointChartProps) => {
  const { plot, xOnCanvas, yOnCanvas } = useChartContext()
  const color = toPen(hue)
  const points = useCanvasPoints(data)
  // Three points coloured red, blue and red give two paths, the first holding both red dots. The
  // colour is unique among them and can serve as the key.
  const dots = useMemo(() => {
    const colorOf = (point: ChartPoint) => toPen(point.color ?? color)
    return [...new Set(points.map(colorOf))].map(dotColor => ({
      color: dotColor,
      path: dotsPath(points.filter(point => colorOf(point) === dotColor)),
    }))
  }, [points, color])
  // An index past the end also gives `undefined`, and no ring is drawn.
  const selected = selectedPoint === undefined ? undefined : data[selectedPoint]

  // The ring has radius 5 and stroke 2, so it covers 4 to 6 and its white inside hides the dot.
  // For a point at canvas y = 100, a "top" label has its upper edge at 108, and a "bottom" label
  // its baseline at 90, clear of the ring.
  return (
    // A dot on the edge, such as the weight at birth, stays whole.
    <ClipBox {...plot} left={plot.left - SELECTED_RADIUS} right={plot.right + SELECTED_RADIUS}>
      {dots.map(({ color: stroke, path }) => (
        <Path
          key={stroke}
          d={path}
          stroke={stroke}
          strokeWidth={2 * RADIUS}
          strokeLinecap="round"
        />
      ))}
      {selected && (
        <Circle
          cx={xOnCanvas(selected.x)}
          cy={yOnCanvas(selected.y)}
          r={(SELECTED_RADIUS + RADIUS) / 2}
          strokeWidth={SELECTED_RADIUS - RADIUS}
          stroke={toPen(selected.color ?? color)}
          fill={colorTokens.primitives.white}
        />
      )}
      {data
        .filter(({ withLabel }) => withLabel)
        .map(({ x, y, labelValue = "", labelPosition = "bottom" }) => (
          <DomainText
            key={x}
            x={x}
            y={y}
            yMargin={labelPosition === "top" ? 2 * RADIUS : -RADIUS - SELECTED_RADIUS}
            position={labelPosition}
            text={labelValue}
            color={color}
            {...labelProps}
          />
        ))}
    </ClipBox>
  )
}
