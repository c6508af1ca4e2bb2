/*
 * Draws one bar for each month's gain, with the selected bar in colour and labelled. The bars are
 * computed from the weights, the start and the unit, and a selection holds only for the bars it
 * was made on.
 */
import { useMemo, useState } from "react"

import type { UserWeightMeasure } from "@/api/userWeights"
import { colorTokens } from "@/design/tokens"
import { formatNumber } from "@/domain/numbers"
import { Histogram } from "@/trackers/charts/Histogram"
import { getChartScale } from "@/trackers/charts/timeScale"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { getHistoryChartData } from "./monthlyGains"

/**
 * The middles of nine months, from 0.5 to 8.5, on an axis from 0 to 9. The labels count from the
 * index, so 0.5 reads "M1" and 8.5 reads "M9".
 */
const MONTHS = Array.from({ length: 9 }, (_, month) => month + 0.5)

interface MonthlyWeightHistogramProps {
  /** Oldest first. */
  weights: readonly UserWeightMeasure[]
  pregnancyStart: string
  height?: number
  /** Lets the user select a month. Otherwise the latest one is selected. */
  enableMeasureSelected?: boolean
}

/** The weight gained in each month of the pregnancy. */
export const MonthlyWeightHistogram = ({
  weights,
  pregnancyStart,
  height = 200,
  enableMeasureSelected = true,
}: MonthlyWeightHistogramProps) => {
  const isImperial = useIsImperial("kg")
  // The memo is needed for more than speed: the selection below compares `bars` by identity, and a
  // new array on each render would undo every choice.
  const bars = useMemo(
    () => getHistoryChartData(weights, pregnancyStart, isImperial),
    [weights, pregnancyStart, isImperial],
  )
  const [choice, setChoice] = useState({ bars, index: bars.length - 1 })
  // When the weights or the unit change, `bars` is a new array and the selection returns to the
  // latest month, without an effect. Five bars give index 4; no bars give -1, which matches none.
  const selected = choice.bars === bars ? choice.index : bars.length - 1

  // Pounds are rounded to whole numbers and kilograms keep one decimal: 4.6 reads "5 lbs", but
  // goes to `formatNumber` as "4.6" for kilograms.
  const getLabel = (gain: number) =>
    isImperial ? `${Math.round(gain)} lbs` : `${formatNumber(gain.toFixed(1))} kg`
  return (
    <Histogram
      testID="monthlyWeightChart"
      height={height}
      data={bars.map((bar, index) => ({
        ...bar,
        color:
          index === selected ? colorTokens.accent.lilac.primary : colorTokens.content.secondary,
        withLabel: index === selected,
        label: getLabel(bar.y),
      }))}
      xDomain={[0, MONTHS.length]}
      yDomain={getChartScale(bars, { height, reserved: 100, withZero: true })}
      labels={MONTHS}
      labelFormatter={(_, month) => `M${month + 1}`}
      onSelect={enableMeasureSelected ? index => setChoice({ bars, index }) : undefined}
    />
  )
}
