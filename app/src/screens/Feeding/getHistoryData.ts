import type { ChildFeed } from "@/api/childFeeding"
import { type DayGroup, getTimeSince, groupByDay } from "@/trackers/home/entryDays"

export interface FeedHistoryItem {
  day: string
  measure: ChildFeed
  /** Since the feed before, when that wasn't long ago. */
  timeSinceLatestMeasure?: string
}

export type FeedHistoryGroup = DayGroup<FeedHistoryItem>

/** A child's feeds day by day, newest first. */
export const getHistoryData = (feeds: readonly ChildFeed[]): FeedHistoryGroup[] => {
  const sorted = [...feeds].sort((one, other) => other.date - one.date)
  return groupByDay(
    sorted.map((measure, index) => ({
      day: measure.day,
      measure,
      timeSinceLatestMeasure: getTimeSince(measure.date, sorted.at(index + 1)?.date),
    })),
  )
}
