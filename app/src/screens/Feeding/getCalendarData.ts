import type { Bottle, Breastfeed, ChildFeed } from "@/api/childFeeding"
import { colorTokens } from "@/design/tokens"
import { getDayText } from "@/domain/dates"
import { round } from "@/domain/numbers"
import type { WeekCalendarEntry } from "@/trackers/home/WeekCalendar/EntryBox"

import { COLOR_CONFIG } from "./colors"
import { getDurationSeconds } from "./feedTotals"

export interface FeedMark extends WeekCalendarEntry {
  dataId: number
  /** The tile that the mark stands in. */
  day: string
  hour: number
}

const MINUTE = 60_000
const STEP = 5 * MINUTE
const HOUR = 60 * MINUTE

const minutesOf = (time: number) => new Date(time).getMinutes()
const toShare = (minutes: number) => round(minutes / 60, 0.01)
const getTile = (time: number) => ({ day: getDayText(time), hour: new Date(time).getHours() })

/** A mark for each hour that the feed touches, also beyond midnight. */
const getBreastfeedMarks = (feed: Breastfeed): FeedMark[] => {
  const start = round(feed.date, STEP)
  const end = start + Math.max(STEP, round(getDurationSeconds(feed) * 1000, STEP))
  const firstHour = start - minutesOf(start) * MINUTE
  const marks: FeedMark[] = []
  for (let hour = firstHour; hour < end; hour += HOUR) {
    marks.push({
      ...getTile(hour),
      dataId: feed.id,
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
const getBottleMark = ({ id, date, motherMilk, comment }: Bottle): FeedMark => {
  const isFirstHalf = minutesOf(date) < 30
  return {
    ...getTile(date),
    dataId: id,
    topPercentage: isFirstHalf ? 0 : 0.5,
    bottomPercentage: isFirstHalf ? 0.5 : 0,
    color: motherMilk ? COLOR_CONFIG.BABY_BOTTLE_BREAST_MILK : COLOR_CONFIG.BABY_BOTTLE,
    hasComment: !!comment,
  }
}

/** A feed that hasn't changed is the same object as before, and a history has thousands of them. */
const knownMarks = new WeakMap<ChildFeed, FeedMark[]>()

const getMarks = (feed: ChildFeed) => {
  const known = knownMarks.get(feed)
  if (known) return known
  const marks = feed.type === "BREAST" ? getBreastfeedMarks(feed) : [getBottleMark(feed)]
  knownMarks.set(feed, marks)
  return marks
}

/** The marks of a list by day and hour. */
export const getCalendarData = (feeds: readonly ChildFeed[]) => {
  const data: Record<string, Record<number, FeedMark[]>> = {}
  for (const feed of feeds)
    for (const mark of getMarks(feed)) {
      data[mark.day] ??= {}
      data[mark.day][mark.hour] ??= []
      data[mark.day][mark.hour].push(mark)
    }
  return data
}
