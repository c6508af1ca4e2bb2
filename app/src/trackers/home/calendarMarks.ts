import { getDayText } from "@/domain/dates"
import { round } from "@/domain/numbers"

import type { TrackerEntry } from "../tracker"
import type { WeekCalendarEntry } from "./WeekCalendar/EntryBox"

/** An entry on the calendar, its times in ms since 1970. */
export interface EntryMark
  extends Pick<WeekCalendarEntry, "color" | "colors" | "commentIconColor"> {
  start: number
  /** Null while the entry is in progress. One without a duration fills its half hour. */
  end?: number | null
}

export interface CalendarMark extends WeekCalendarEntry {
  dataId: number
}

/** A mark and its tile. */
type PlacedMark = CalendarMark & { day: string; hour: number }

const MINUTE = 60_000
const STEP = 5 * MINUTE
const HOUR = 60 * MINUTE

const minutesOf = (time: number) => new Date(time).getMinutes()
const toShare = (minutes: number) => round(minutes / 60, 0.01)
const getTile = (time: number) => ({ day: getDayText(time), hour: new Date(time).getHours() })

type Shares = Pick<WeekCalendarEntry, "topPercentage" | "bottomPercentage">

/** Splits a span into the parts that lie in each hour, also beyond midnight. */
const getSpan = (exactStart: number, exactEnd: number) => {
  const start = round(exactStart, STEP)
  const end = Math.max(start + STEP, round(exactEnd, STEP))
  const firstHour = start - minutesOf(start) * MINUTE
  const parts: (ReturnType<typeof getTile> & Shares)[] = []
  for (let hour = firstHour; hour < end; hour += HOUR) {
    const tile = getTile(hour)
    const before = parts.at(-1)
    // When clocks go back, the hour that comes twice has one tile.
    if (before?.hour === tile.hour) before.topPercentage = 0
    else
      parts.push({
        ...tile,
        topPercentage: hour === firstHour ? toShare(minutesOf(start)) : 0,
        bottomPercentage: hour + HOUR > end ? 1 - toShare(minutesOf(end)) : 0,
      })
  }
  return parts
}

const getHalfHour = (time: number) => {
  const isFirstHalf = minutesOf(time) < 30
  return {
    ...getTile(time),
    topPercentage: isFirstHalf ? 0 : 0.5,
    bottomPercentage: isFirstHalf ? 0.5 : 0,
  }
}

const placeMark = (
  { id, comment }: TrackerEntry,
  { start, end, ...look }: EntryMark,
): PlacedMark[] => {
  const parts = end === undefined ? [getHalfHour(start)] : getSpan(start, end ?? Date.now())
  return parts.map((part, index) => ({
    ...look,
    ...part,
    dataId: id,
    hasComment: index === 0 && !!comment,
  }))
}

/**
 * The marks of entries, computed once for each: a history has thousands, and unchanged ones stay
 * the same objects.
 */
const knownMarks = new WeakMap<TrackerEntry, PlacedMark[]>()

/** The marks of a list by day and hour. */
export const getCalendarData = <Entry extends TrackerEntry>(
  entries: readonly Entry[],
  getMark: (entry: Entry) => EntryMark,
) => {
  const data: Record<string, Record<number, CalendarMark[]>> = {}
  for (const entry of entries) {
    let marks = knownMarks.get(entry)
    if (!marks) {
      const mark = getMark(entry)
      marks = placeMark(entry, mark)
      if (mark.end !== null) knownMarks.set(entry, marks)
    }
    for (const mark of marks) {
      data[mark.day] ??= {}
      data[mark.day][mark.hour] ??= []
      data[mark.day][mark.hour].push(mark)
    }
  }
  return data
}
