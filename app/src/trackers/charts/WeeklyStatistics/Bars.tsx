/*
 * Draws the bars of a week as paths in an SVG, each with a pale gradient body, a solid edge at its
 * top and its value near the bottom. BarGroup splits the canvas into seven columns, asks
 * getBarLayout for the places within a column and hands each Bar its position and delay. The
 * position of a value in its series decides its column, so a series has to begin on the first day
 * of the week and must not skip days.
 */
import { useId } from "react"
import { Easing } from "react-native"

import { toPen } from "@/design/legible"
import { colorTokens, fontTokens } from "@/design/tokens"
import { Defs, LinearGradient, Path, Stop } from "@/platform/media/svg"
import { CenteredSkiaText } from "../CenteredSkiaText"
import { barPath, type Size } from "../geometry"
import { useRunningNumber } from "../useRunningNumber"
import type { BarSeries, Interval } from "./graphWeek"

const RADIUS = 2
const EDGE_HEIGHT = 2
const BAR_GAP = 2
const DAY_DELAY_MS = 33

type BarProps = {
  value: number
  xPos: number
  barWidth: number
  /** The smallest and the largest value of the week. */
  interval: Interval
  canvas: Size
  color: string
  /**
   * Shows the value as text inside the bar; a value of 0 gets no text.
   */
  displayValue: boolean
  startAnimation?: boolean
  delayAnimation?: number
}

export const Bar = ({
  value,
  xPos,
  barWidth,
  interval,
  canvas,
  color,
  displayValue,
  startAnimation = false,
  delayAnimation = 0,
}: BarProps) => {
  // Each bar defines its own gradient and refers to it by id, so the ids must differ between bars.
  const gradientId = useId()
  const pen = toPen(color)
  const grown = useRunningNumber(value, {
    isAnimated: startAnimation,
    duration: 600,
    delay: delayAnimation,
    easing: Easing.out(Easing.quad),
  })
  // The tallest bar leaves as much room above it as the smallest bar is high. With values from 2
  // to 6 on a height of 128, the sum is 8: the 6 becomes 96 high and the 2 becomes 32. A sum of 0
  // gives flat bars instead of a division by zero.
  const sum = interval.max + interval.min
  const top = canvas.height - (sum ? (grown * canvas.height) / sum : 0)
  const shape = { left: xPos, width: barWidth, to: top, radius: RADIUS }
  // Keeps the edge from reaching below the canvas when a bar is lower than the edge itself.
  const edge = Math.min(top + EDGE_HEIGHT, canvas.height)

  // The gradient spans the whole canvas, not the bar, so low bars show only its paler part. The
  // text takes the final value, not the growing one.
  return (
    <>
      <Defs>
        <LinearGradient
          id={gradientId}
          gradientUnits="userSpaceOnUse"
          x1={0}
          x2={0}
          y1={0}
          y2={canvas.height}
        >
          <Stop offset={0} stopColor={pen} stopOpacity={0.4} />
          <Stop offset={1} stopColor={pen} stopOpacity={0.1} />
        </LinearGradient>
      </Defs>
      <Path d={barPath({ ...shape, from: canvas.height })} fill={`url(#${gradientId})`} />
      <Path d={barPath({ ...shape, from: edge })} fill={pen} />
      {displayValue && value !== 0 && (
        <CenteredSkiaText
          x={xPos}
          tileWidth={barWidth}
          y={canvas.height - 4}
          text={String(value)}
          font={fontTokens.bodyXs}
          color={colorTokens.content.secondary}
        />
      )}
    </>
  )
}

/** Places the bars of a day beside each other: their common width and their offsets in the column. */
export const getBarLayout = (columnWidth: number, seriesCount: number) => {
  if (seriesCount === 1) {
    return { barWidth: (columnWidth * 2) / 3, offsets: [columnWidth / 6] }
  }
  // Two bars in a column of 46 are (46 - 6) / 2 = 20 wide and start at 2 and 24, which leaves a
  // gap of 2 between them and on both sides.
  const barWidth = (columnWidth - 3 * BAR_GAP * (seriesCount - 1)) / seriesCount
  const offsets = Array.from(
    { length: seriesCount },
    (_, series) => BAR_GAP + (barWidth + BAR_GAP) * series,
  )
  return { barWidth, offsets }
}

type BarGroupProps = {
  barData: readonly BarSeries[]
  interval: Interval
  canvas: Size
  displayValue?: boolean
  startAnimation?: boolean
}

export const BarGroup = ({
  barData,
  interval,
  canvas,
  displayValue = true,
  startAnimation,
}: BarGroupProps) => {
  const columnWidth = canvas.width / 7
  const { barWidth, offsets } = getBarLayout(columnWidth, barData.length)
  // The offset in the key tells apart the bars that different series have on the same date. Delays
  // rise by column, so the seventh day starts 198 ms after the first.
  return barData.flatMap(({ data, color }, series) =>
    data.map(({ date, value }, day) => (
      <Bar
        key={`${date}-${offsets[series]}`}
        value={value}
        xPos={columnWidth * day + offsets[series]}
        delayAnimation={day * DAY_DELAY_MS}
        {...{ barWidth, interval, canvas, color, displayValue, startAnimation }}
      />
    )),
  )
}
