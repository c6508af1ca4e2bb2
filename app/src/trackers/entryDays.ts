import { addUnit } from "@/domain/dates"

import { getDurationLabel } from "./durations"

/**
 * How long before an entry the previous one took place, both in ms since 1970. Nothing when that
 * was the day before at the same hour, or earlier.
 */
export const getTimeSince = (time: number, previous?: number) =>
  previous !== undefined && previous > addUnit(time, -1, "days").valueOf()
    ? getDurationLabel(time - previous)
    : undefined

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
