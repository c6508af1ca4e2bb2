import { ChartCanvas, type ChartProps, useChart } from "./ChartCanvas"

/** A chart without zoom. Its children are the marks, later ones on top. */
export const ChartContainer = ({ height, style, testID, children, ...domains }: ChartProps) => (
  <ChartCanvas {...useChart({ ...domains, height })} {...{ height, style, testID }}>
    {children}
  </ChartCanvas>
)
