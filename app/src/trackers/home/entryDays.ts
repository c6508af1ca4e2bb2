import { addUnit } from "@/domain/dates"

import type { Tracker, TrackerEntry } from "../tracker"

/** The day on which clocks go forward has only 23 hours. */
const SHORTEST_DAY_MS = 23 * 3_600_000

/**
 * The time in ms between an entry and the previous one, both given in ms since 1970. Undefined if it
 * is a day or longer.
 */
export const getTimeSince = (time: number, previous?: number) => {
  if (previous === undefined) return undefined
  // A quick check first: computing with the calendar is slow, and a history has thousands of
  // entries.
  const isWithinDay =
    time - previous < SHORTEST_DAY_MS || previous > addUnit(time, -1, "days").valueOf()
  // Entries that overlap have a distance, too.
  return isWithinDay ? Math.abs(time - previous) : undefined
}

export interface DayGroup<Item> {
  /** "YYYY-MM-DD" */
  date: string
  data: Item[]
}

/** Groups entries by day, keeping their order. */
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
  /** The time in ms since the previous entry, if it is shorter than a day. */
  timeSinceLatestMeasure?: number
}

/** A child's entries by day, newest first. Entries in progress are left out. */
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
