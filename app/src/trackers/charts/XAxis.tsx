import { colorTokens } from "@/design/tokens"
import { formatNumber } from "@/domain/numbers"
import { visibleTicks } from "./axisLabels"
import { CenteredSkiaText, type ChartFont } from "./CenteredSkiaText"
import { ChartLine, type LineLook } from "./ChartLines"
import { useChartContext } from "./chartContext"

type XAxisProps = {
  /** Distance of the line from the bottom of the canvas. */
  yCanvasOffset?: number
  /** Places the line at a value of the data instead. */
  yValue?: number
  /** Distance of the labels from the line. */
  yLabelDelta?: number
  color?: string
  font?: ChartFont
  lineProps?: LineLook
  /** The highest number of labels; 0 shows only the line. */
  labelCount?: number
  /** Labels stand at multiples of it. */
  minStep?: number
  /** Values to label, in place of evenly spaced ones. */
  labels?: readonly number[]
  labelFormatter?: (value: number, index: number) => string
}

export const XAxis = ({
  yCanvasOffset = 26,
  yValue,
  yLabelDelta = 4,
  color = colorTokens.content.secondary,
  font,
  lineProps,
  labelCount = 7,
  minStep = 1,
  labels,
  labelFormatter = formatNumber,
}: XAxisProps) => {
  const { canvas, plot, xDisplayedDomain, xOnCanvas, yOnCanvas } = useChartContext()
  const [start, end] = xDisplayedDomain
  const y = yValue === undefined ? canvas.height - yCanvasOffset : yOnCanvas(yValue)
  const ticks = labelCount ? (labels ?? visibleTicks(xDisplayedDomain, labelCount, minStep)) : []

  return (
    <>
      <ChartLine color={color} {...lineProps} x1={plot.left} x2={plot.right} y1={y} y2={y} />
      {ticks.map(
        (value, index) =>
          value >= start &&
          value <= end && (
            <CenteredSkiaText
              key={value}
              x={xOnCanvas(value)}
              y={y + yLabelDelta}
              position="top"
              text={labelFormatter(value, index)}
              font={font}
              color={color}
            />
          ),
      )}
    </>
  )
}
