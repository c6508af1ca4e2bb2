import { CenteredSkiaText, type CenteredSkiaTextProps } from "./CenteredSkiaText"
import { useChartContext } from "./chartContext"

type DomainTextProps = CenteredSkiaTextProps & { xMargin?: number; yMargin?: number }

/** A text at a point of the data, shifted by its margins. */
export const DomainText = ({ x, y, xMargin = 0, yMargin = 0, ...props }: DomainTextProps) => {
  const { xOnCanvas, yOnCanvas } = useChartContext()
  return <CenteredSkiaText {...props} x={xOnCanvas(x) + xMargin} y={yOnCanvas(y) + yMargin} />
}
