import { type DateInput, getDayText, localDate } from "@/domain/dates"

import type { WeekRange } from "../charts/WeeklyStatistics/graphWeek"

export interface TrackedWeek {
  weekRange: WeekRange
  /** The days of the week that have begun, Monday first. */
  days: string[]
}

/** The weeks from the current one back to the one of the oldest entry. */
export const getWeeks = (oldest: DateInput = Date.now()): TrackedWeek[] => {
  const today = getDayText()
  const first = localDate(oldest).startOf("week")
  const weeks: TrackedWeek[] = []
  for (let monday = localDate().startOf("week"); !monday.isBefore(first); ) {
    const days = Array.from({ length: 7 }, (_, index) => getDayText(monday.add(index, "days")))
    const weekRange = { start: days[0], end: days[6] }
    weeks.push({ weekRange, days: days.filter(day => day <= today) })
    monday = monday.subtract(1, "weeks")
  }
  return weeks
}

/** Averages leave out today, which is still running. */
export const withoutToday = <Day extends { date: string }>(days: readonly Day[]) =>
  days.filter(({ date }) => date !== getDayText())

export const getMean = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)

/** With one decimal at most: "7.5", "8" */
export const toShortText = (value: number) => String(Math.round(value * 10) / 10)
