import type { UserWeightMeasure } from "@/api/userWeights"
import { localDate } from "@/domain/dates"
import { convertMetricToImperial } from "@/domain/units"
import type { Point } from "@/trackers/charts/geometry"
import { getValueDelta } from "@/trackers/measures/deltaLabels"

/**
 * A bar for each month in which the weight changed. A change between two weights counts for the
 * month of the later one.
 */
export const getHistoryChartData = (
  weights: readonly UserWeightMeasure[],
  pregnancyStart: string,
  isImperial: boolean,
): Point[] => {
  const start = localDate(pregnancyStart)
  const gains = new Map<number, number>()
  for (const [index, { date, weight }] of weights.entries()) {
    const month = localDate(date).diff(start, "month")
    const delta = getValueDelta(weight, weights[index - 1]?.weight) ?? 0
    const gain = isImperial ? convertMetricToImperial(delta, "kg").decimal : delta
    gains.set(month, Number(((gains.get(month) ?? 0) + gain).toFixed(1)))
  }
  return [...gains].filter(([, gain]) => gain).map(([month, y]) => ({ x: month + 0.5, y }))
}
