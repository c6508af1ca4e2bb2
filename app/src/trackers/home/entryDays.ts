import { addUnit } from "@/domain/dates"

import { getDurationLabel } from "../chronometers/durations"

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
  return isWithinDay ? getDurationLabel(time - previous) : undefined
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
