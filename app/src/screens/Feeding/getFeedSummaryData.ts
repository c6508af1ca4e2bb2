import type { ChildFeed } from "@/api/childFeeding"
import { convertMetricToImperial } from "@/domain/units"
import { getDurationLabel, getLastSevenDays } from "@/trackers/chronometers/durations"

import { UNIT } from "./bottle"
import { createDayTotals } from "./feedTotals"

export interface FeedDaySummary {
  date: string
  totalBreastfeedTime: string
  totalBreastfeedCount: number
  totalBabyBottleVolume: string
  totalBabyBottleCount: number
}

/** What a child drank on each of the last seven days, today first. */
export const getFeedSummaryData = (
  feeds: readonly ChildFeed[],
  isImperial = false,
): FeedDaySummary[] => {
  const getTotals = createDayTotals(feeds)
  return getLastSevenDays(Date.now())
    .reverse()
    .map(date => {
      const totals = getTotals(date)
      const volume = totals.babyBottleQuantityMl
      return {
        date,
        totalBreastfeedTime: getDurationLabel(totals.breastfeedTimeSeconds * 1000),
        totalBreastfeedCount: totals.breastfeedCount,
        totalBabyBottleVolume: isImperial
          ? convertMetricToImperial(volume, UNIT).display
          : volume + UNIT,
        totalBabyBottleCount:
          totals.babyArtificialMilkBottleCount + totals.babyMotherMilkBottleCount,
      }
    })
}
