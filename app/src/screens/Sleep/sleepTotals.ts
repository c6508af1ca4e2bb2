import type { TFunction } from "i18next"

import type { ChildSleep } from "@/api/childSleep"
import { colorTokens } from "@/design/tokens"
import { getDayText, localDate } from "@/domain/dates"
import { round } from "@/domain/numbers"
import { PREFERENCE_MODE, type PreferenceMode } from "@/store/slices/sleepPreference"
import type { GraphWeek } from "@/trackers/charts/WeeklyStatistics/graphWeek"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import {
  createDayTotals,
  type DayOf,
  getDailyMean,
  getLastDays,
  getWeeklyTotals,
  toSeries,
  toShortText,
  type WeekOf,
} from "@/trackers/home/dayTotals"

const MINUTE = 60_000
const HOUR = 60 * MINUTE

const NO_SLEEP = { sleepTimeMs: 0, sleepCount: 0 }

export type SleepWeek = WeekOf<typeof NO_SLEEP>

interface Stretch {
  day: string
  start: number
  end: number
}

/** Without those in progress. Sleeps that overlap, as two phones time one night, are one. */
const joinSleeps = (sleeps: readonly ChildSleep[]) => {
  const joined: Stretch[] = []
  const finished = sleeps.flatMap(({ day, start, end }) =>
    end === null ? [] : { day, start, end },
  )
  for (const sleep of finished.sort((one, other) => one.start - other.start)) {
    const last = joined.at(-1)
    if (last && sleep.start < last.end) last.end = Math.max(last.end, sleep.end)
    else joined.push(sleep)
  }
  return joined
}

/** Gives what a child slept on a day. */
const createSleepTotals = (
  sleeps: readonly ChildSleep[],
  method: PreferenceMode,
  toMinute: (time: number) => number,
) =>
  createDayTotals(joinSleeps(sleeps), NO_SLEEP, ({ day, start, end }) => {
    const lastDay = getDayText(end)
    if (method === PREFERENCE_MODE.DAY || lastDay === day)
      return { sleepTimeMs: toMinute(end) - toMinute(start), sleepCount: 1 }
    const midnight = localDate(lastDay).valueOf()
    return [
      { day, counted: { sleepTimeMs: midnight - toMinute(start), sleepCount: 1 } },
      { day: lastDay, counted: { sleepTimeMs: toMinute(end) - midnight } },
    ]
  })

/** The newest that isn't in the future. */
export const getLastSleep = (sleeps: readonly ChildSleep[]) =>
  sleeps.find(({ start }) => start < Date.now())

export const cutToMinute = (time: number) => Math.floor(time / MINUTE) * MINUTE
const roundToMinute = (time: number) => round(time, MINUTE)

/** What a child slept on each of the last seven days, today first. */
export const getSleepSummaryData = (sleeps: readonly ChildSleep[], method: PreferenceMode) =>
  getLastDays(createSleepTotals(sleeps, method, cutToMinute)).map(day => ({
    date: day.date,
    totalSleepDuration: getDurationLabel(day.sleepTimeMs),
    totalSleepCount: day.sleepCount,
  }))

/** The weeks from the current one back to the oldest loaded sleep, also those without any. */
export const getSleepStatisticsData = (
  sleeps: readonly ChildSleep[],
  method: PreferenceMode,
  birthDay?: string,
): SleepWeek[] =>
  getWeeklyTotals(createSleepTotals(sleeps, method, roundToMinute), {
    oldest: sleeps.at(-1)?.start,
    birthDay,
  })

const getHours = ({ sleepTimeMs }: DayOf<typeof NO_SLEEP>) => round(sleepTimeMs / HOUR, 0.01)

export const SLEEP_CHART_COLOR = colorTokens.accent.sea.secondary

export const toSleepGraph = (weeks: readonly SleepWeek[], t: TFunction): GraphWeek[] =>
  weeks.map(({ weekRange, days }) => ({
    weekRange,
    graphBarConfig: [{ data: toSeries(days, day => day.sleepCount), color: SLEEP_CHART_COLOR }],
    graphLineConfig: {
      data: toSeries(days, getHours),
      color: SLEEP_CHART_COLOR,
      unitLabel: t("JOURNALING.SLEEP.STATISTICS.GRAPH.Y_UNIT.HOURS"),
      fallbackUnit: { label: t("JOURNALING.SLEEP.STATISTICS.GRAPH.Y_UNIT.MINUTES"), base: 60 },
      placeholderRange: { min: 0, max: 15 },
      forceStartAtZero: true,
    },
  }))

/** A day's average in a week, as texts. */
export const getWeeklySleepStatsData = (week: SleepWeek) => ({
  meanSleepDuration: getDurationLabel(roundToMinute(getDailyMean(week, getHours) * HOUR)),
  meanSleepCount: toShortText(getDailyMean(week, day => day.sleepCount)),
})
