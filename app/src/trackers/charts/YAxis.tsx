/*
 * Draws a vertical line along the left of the plot and labels the given values at their heights,
 * using the domain and conversion of the surrounding chart context.
 */
import { colorTokens } from "@/design/tokens"
import { formatNumber } from "@/domain/numbers"
import { CenteredSkiaText, type ChartFont } from "./CenteredSkiaText"
import { ChartLine, type LineLook } from "./ChartLines"
import { useChartContext } from "./chartContext"

type YAxisProps = {
  /**
   * Values in the units of the data. Those outside the y domain are skipped, while its two ends
   * still count as inside. Each value is also a key, so none may repeat.
   */
  yValues?: readonly number[]
  color?: string
  font?: ChartFont
  /**
   * May replace the colour of the line, but not its position.
   */
  lineProps?: LineLook
}

/** The left edge of the plot area, with labels centred in the margin beside it. */
export const YAxis = ({
  yValues = [],
  color = colorTokens.content.secondary,
  font,
  lineProps,
}: YAxisProps) => {
  const { plot, yDomain, yOnCanvas } = useChartContext()
  return (
    <>
      <ChartLine
        color={color}
        {...lineProps}
        x1={plot.left}
        x2={plot.left}
        y1={plot.bottom}
        y2={plot.top}
      />
      {yValues
        .filter(value => value >= yDomain[0] && value <= yDomain[1])
        .map(value => (
          <CenteredSkiaText
            key={value}
            x={0}
            tileWidth={plot.left}
            y={yOnCanvas(value)}
            position="middle"
            text={formatNumber(value)}
            font={font}
            color={color}
          />
        ))}
    </>
  )
}
