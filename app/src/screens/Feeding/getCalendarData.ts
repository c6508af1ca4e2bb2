import type { Bottle, Breastfeed, ChildFeed } from "@/api/childFeeding"
import { colorTokens } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import { round } from "@/domain/numbers"
import { getTimeSince } from "@/trackers/entryDays"
import type { WeekCalendarEntry } from "@/trackers/WeekCalendar/EntryBox"

import { COLOR_CONFIG } from "./colors"
import { getDurationSeconds } from "./feedTotals"

export interface FeedMark extends WeekCalendarEntry {
  dataId: number
  timeSinceLatestMeasure?: string
  /** A time in the hour that the mark stands in. */
  time: number
}

const MINUTE = 60_000
const STEP = 5 * MINUTE
const HOUR = 60 * MINUTE

const minutesOf = (time: number) => new Date(time).getMinutes()
const toShare = (minutes: number) => round(minutes / 60, 0.01)

/** A mark for each hour that the feed touches, also beyond midnight. */
const getBreastfeedMarks = (feed: Breastfeed, timeSinceLatestMeasure?: string): FeedMark[] => {
  const start = round(feed.date, STEP)
  const end = start + Math.max(STEP, round(getDurationSeconds(feed) * 1000, STEP))
  const firstHour = start - minutesOf(start) * MINUTE
  const marks: FeedMark[] = []
  for (let hour = firstHour; hour < end; hour += HOUR) {
    marks.push({
      dataId: feed.id,
      timeSinceLatestMeasure,
      time: hour,
      topPercentage: hour === firstHour ? toShare(minutesOf(start)) : 0,
      bottomPercentage: hour + HOUR > end ? 1 - toShare(minutesOf(end)) : 0,
      color: COLOR_CONFIG.BREASTFEED,
      hasComment: hour === firstHour && !!feed.comment,
      commentIconColor: colorTokens.content.primaryInverse,
    })
  }
  return marks
}

/** The half hour in which the bottle was given. */
const getBottleMark = (
  { id, date, motherMilk, comment }: Bottle,
  timeSinceLatestMeasure?: string,
): FeedMark => {
  const isFirstHalf = minutesOf(date) < 30
  return {
    dataId: id,
    timeSinceLatestMeasure,
    time: date,
    topPercentage: isFirstHalf ? 0 : 0.5,
    bottomPercentage: isFirstHalf ? 0.5 : 0,
    color: motherMilk ? COLOR_CONFIG.BABY_BOTTLE_BREAST_MILK : COLOR_CONFIG.BABY_BOTTLE,
    hasComment: !!comment,
  }
}

/** The marks of a list, newest first, by day and hour. */
export const getCalendarData = (feeds: readonly ChildFeed[]) => {
  const data: Record<string, Record<number, FeedMark[]>> = {}
  feeds.forEach((feed, index) => {
    const since = getTimeSince(feed.date, feeds.at(index + 1)?.date)
    const marks =
      feed.type === "BREAST" ? getBreastfeedMarks(feed, since) : [getBottleMark(feed, since)]
    for (const mark of marks) {
      const day = getDayText(mark.time)
      const hour = new Date(mark.time).getHours()
      data[day] ??= {}
      data[day][hour] ??= []
      data[day][hour].push(mark)
    }
  })
  return data
}
