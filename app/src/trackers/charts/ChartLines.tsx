import { colorTokens } from "@/design/tokens"
import { Line, type LineProps } from "@/platform/media/svg"
import { useChartContext } from "./chartContext"

export type LineLook = {
  color?: string
  strokeWidth?: number
  /** The lengths of dashes and gaps. */
  dashed?: readonly [number, number]
}

type ChartLineProps = LineLook & Required<Pick<LineProps, "x1" | "x2" | "y1" | "y2">>

/** A straight line between two points of the canvas. */
export const ChartLine = ({
  color = colorTokens.content.secondary,
  strokeWidth = 1,
  dashed,
  ...ends
}: ChartLineProps) => (
  <Line {...ends} stroke={color} strokeWidth={strokeWidth} strokeDasharray={dashed?.join(" ")} />
)

type HorizontalLineProps = LineLook & { y: number; xMin?: number; xMax?: number }

/** A horizontal line at a value of the data, across the plot area unless its ends are given. */
export const HorizontalLine = ({ y, xMin, xMax, ...look }: HorizontalLineProps) => {
  const { xDisplayedDomain, xOnCanvas, yOnCanvas } = useChartContext()
  const height = yOnCanvas(y)
  return (
    <ChartLine
      {...look}
      x1={xOnCanvas(xMin ?? xDisplayedDomain[0])}
      x2={xOnCanvas(xMax ?? xDisplayedDomain[1])}
      y1={height}
      y2={height}
    />
  )
}

type VerticalLineProps = LineLook & { x: number; yMin?: number; yMax?: number }

/** A vertical line at an x of the data, shown while that x is visible. */
export const VerticalLine = ({ x, yMin, yMax, ...look }: VerticalLineProps) => {
  const { xDisplayedDomain, yDomain, xOnCanvas, yOnCanvas } = useChartContext()
  if (x < xDisplayedDomain[0] || x > xDisplayedDomain[1]) return null
  const place = xOnCanvas(x)
  return (
    <ChartLine
      {...look}
      x1={place}
      x2={place}
      y1={yOnCanvas(yMin ?? yDomain[0])}
      y2={yOnCanvas(yMax ?? yDomain[1])}
    />
  )
}
