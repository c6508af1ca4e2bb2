import { getDayText, localDate } from "@/domain/dates"
import { formatNumber } from "@/domain/numbers"

import type { DayValue, WeekRange } from "../charts/WeeklyStatistics/graphWeek"
import { getLastSevenDays } from "../chronometers/durations"

type Totals = Record<string, number>

export type DayOf<Counted> = Counted & { date: string }

/**
 * Creates a function that adds up the entries of a day. `count` returns a list for an entry that
 * counts for several days.
 */
export const createDayTotals = <Entry extends { day: string }, Counted extends Totals>(
  entries: readonly Entry[],
  /** A day without any entry. */
  none: Counted,
  count: (entry: Entry) => Partial<Counted> | { day: string; counted: Partial<Counted> }[],
) => {
  const byDay = new Map<string, Counted>()
  const add = (date: string, counted: Partial<Counted>) => {
    const totals = byDay.get(date) ?? { ...none }
    for (const name in counted)
      totals[name] = (totals[name] + (counted[name] ?? 0)) as (typeof totals)[typeof name]
    byDay.set(date, totals)
  }
  for (const entry of entries) {
    const counted = count(entry)
    if (!Array.isArray(counted)) add(entry.day, counted)
    else for (const share of counted) add(share.day, share.counted)
  }
  return (date: string): DayOf<Counted> => ({ date, ...(byDay.get(date) ?? none) })
}

/** The last seven days, today first. */
export const getLastDays = <Counted>(getTotals: (date: string) => Counted) =>
  getLastSevenDays(Date.now()).reverse().map(getTotals)

export interface WeekOf<Counted> {
  weekRange: WeekRange
  /** The days of the week that have begun, Monday first. */
  days: DayOf<Counted>[]
  /** Those of which an average is made: without today, which still runs, and the days before the birth. */
  wholeDays: DayOf<Counted>[]
}

/** The weeks from the current one back to that of the oldest entry, including empty ones. */
export const getWeeklyTotals = <Counted extends Totals>(
  getTotals: (date: string) => DayOf<Counted>,
  { oldest = Date.now(), birthDay = "" }: { oldest?: number; birthDay?: string } = {},
) => {
  const today = getDayText()
  // An entry a little in the future can lie in the next week.
  const first = localDate(Math.min(oldest, Date.now())).startOf("week")
  const weeks: WeekOf<Counted>[] = []
  for (let monday = localDate().startOf("week"); !monday.isBefore(first); ) {
    const days = Array.from({ length: 7 }, (_, index) => getDayText(monday.add(index, "days")))
    const begun = days.filter(day => day <= today).map(getTotals)
    weeks.push({
      weekRange: { start: days[0], end: days[6] },
      days: begun,
      wholeDays: begun.filter(({ date }) => date >= birthDay && date !== today),
    })
    monday = monday.subtract(1, "weeks")
  }
  return weeks
}

/** The values of a chart's bars or line. */
export const toSeries = <Day extends { date: string }>(
  days: readonly Day[],
  getValue: (day: Day) => number,
): DayValue[] => days.map(day => ({ date: day.date, value: getValue(day) }))

/** A day's average in a week. */
export const getDailyMean = <Counted>(
  { wholeDays }: WeekOf<Counted>,
  getValue: (day: DayOf<Counted>) => number,
) => wholeDays.reduce((sum, day) => sum + getValue(day), 0) / Math.max(1, wholeDays.length)

/** With one decimal at most: "7.5", "8" */
export const toShortText = (value: number) => formatNumber(Math.round(value * 10) / 10)
