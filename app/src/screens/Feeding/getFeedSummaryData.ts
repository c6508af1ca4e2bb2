import type { ChildFeed } from "@/api/childFeeding"
import { convertMetricToImperial } from "@/domain/units"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { getLastDays } from "@/trackers/home/dayTotals"

import { UNIT } from "./bottle"
import { countBottles, createFeedTotals } from "./feedTotals"

/** What a child drank on each of the last seven days, today first. */
export const getFeedSummaryData = (feeds: readonly ChildFeed[], isImperial = false) =>
  getLastDays(createFeedTotals(feeds)).map(day => ({
    date: day.date,
    totalBreastfeedTime: getDurationLabel(day.breastfeedTimeSeconds * 1000),
    totalBreastfeedCount: day.breastfeedCount,
    totalBabyBottleVolume: isImperial
      ? convertMetricToImperial(day.babyBottleQuantityMl, UNIT).display
      : day.babyBottleQuantityMl + UNIT,
    totalBabyBottleCount: countBottles(day),
  }))
