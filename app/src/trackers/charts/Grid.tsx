/*
 * Draws horizontal lines at the y values and then vertical ones at the x values.
 */
import { HorizontalLine, type LineLook, VerticalLine } from "./ChartLines"

type GridProps = {
  xGridValues?: readonly number[]
  yGridValues?: readonly number[]
  horizontalGridProps?: LineLook
  verticalGridProps?: LineLook
}

/**
 * Values serve as keys, so neither list may hold duplicates. Vertical lines outside the displayed
 * range are left out.
 */
export const Grid = ({
  xGridValues = [],
  yGridValues = [],
  horizontalGridProps,
  verticalGridProps,
}: GridProps) => (
  <>
    {yGridValues.map(y => (
      <HorizontalLine key={`y${y}`} {...horizontalGridProps} y={y} />
    ))}
    {xGridValues.map(x => (
      <VerticalLine key={`x${x}`} {...verticalGridProps} x={x} />
    ))}
  </>
)
