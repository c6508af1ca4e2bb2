import type { ChildGrowthMeasure } from "@/api/childGrowth"
import { groupByDay } from "@/trackers/home/entryDays"

import { type DisplayedChart, GROWTH_KINDS } from "./growthKinds"

export interface GrowthHistoryItem extends ChildGrowthMeasure {
  day: string
  /** The change since the previous measure. */
  delta?: string
}

/** A child's measures by day, latest first. `data` is oldest first. */
export const getHistoryData = (
  measures: readonly ChildGrowthMeasure[],
  chart: DisplayedChart,
  isImperial: boolean,
) =>
  groupByDay(
    measures.map((measure, index): GrowthHistoryItem => {
      const previous = measures[index - 1]?.value
      const delta = GROWTH_KINDS[chart].getDeltaLabel(measure.value, previous, isImperial)
      return { ...measure, day: measure.date, delta }
    }),
  ).reverse()
