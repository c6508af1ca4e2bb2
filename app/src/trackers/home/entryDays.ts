import { addUnit } from "@/domain/dates"

import { getDurationLabel } from "../chronometers/durations"
import type { Tracker, TrackerEntry } from "../tracker"

/** The length of the day on which clocks go forward. */
const SHORTEST_DAY_MS = 23 * 3_600_000

/**
 * How long before an entry the previous one took place, both in ms since 1970. Nothing when that
 * was the day before at the same hour, or earlier.
 */
export const getTimeSince = (time: number, previous?: number) => {
  if (previous === undefined) return undefined
  // The calendar is slow to ask, and a history has thousands of entries.
  const isWithinDay =
    time - previous < SHORTEST_DAY_MS || previous > addUnit(time, -1, "days").valueOf()
  // Entries that overlap have a distance, too.
  return isWithinDay ? getDurationLabel(Math.abs(time - previous)) : undefined
}

export interface DayGroup<Item> {
  /** "YYYY-MM-DD" */
  date: string
  data: Item[]
}

/** Groups entries by their day, in the order in which they come. */
export const groupByDay = <Entry extends { day: string }>(entries: readonly Entry[]) => {
  const groups = new Map<string, DayGroup<Entry>>()
  for (const entry of entries) {
    const group = groups.get(entry.day)
    if (group) group.data.push(entry)
    else groups.set(entry.day, { date: entry.day, data: [entry] })
  }
  return [...groups.values()]
}

export interface HistoryItem<Entry> {
  day: string
  measure: Entry
  /** Since the entry before, when that wasn't long ago. */
  timeSinceLatestMeasure?: string
}

/** A child's entries day by day, newest first. One that goes on isn't history yet. */
export const getHistoryData = <Entry extends TrackerEntry>(
  entries: readonly Entry[],
  { getTime, getEnd = getTime, getMark }: Pick<Tracker<Entry>, "getTime" | "getEnd" | "getMark">,
): DayGroup<HistoryItem<Entry>>[] => {
  const oldestFirst = [...entries].sort((one, other) => getTime(one) - getTime(other))
  let latestEnd: number | undefined
  const items = oldestFirst.flatMap(measure => {
    const timeSinceLatestMeasure = getTimeSince(getTime(measure), latestEnd)
    const end = getEnd(measure)
    if (end !== undefined) latestEnd = Math.max(end, latestEnd ?? end)
    if (getMark(measure).end === null) return []
    return { day: measure.day, measure, timeSinceLatestMeasure }
  })
  return groupByDay(items.reverse())
}
