/*
 * Adds up sleeps by day and turns the sums into texts and chart data. createSleepTotals decides
 * which day gets a sleep's time and count. The summary and the weekly statistics call it with
 * different ways to reach full minutes, and the graph and the averages build on the resulting
 * weeks. The sleeps have to come newest first, since the last one sets how far back the weeks
 * reach.
 */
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

/**
 * A day without sleep has these zeros. The types of days and weeks are derived from this object,
 * so a further figure has to be added here first.
 */
const NO_SLEEP = { sleepTimeMs: 0, sleepCount: 0 }

export type SleepWeek = WeekOf<typeof NO_SLEEP>

/** Creates a function that adds up the sleeps of a day. A sleep in progress doesn't count. */
const createSleepTotals = (
  sleeps: readonly ChildSleep[],
  method: PreferenceMode,
  toMinute: (time: number) => number,
) =>
  createDayTotals(sleeps, NO_SLEEP, ({ day, start, end }) => {
    // An empty object changes neither the time nor the count.
    if (end === null) return {}
    const lastDay = getDayText(end)
    if (method === PREFERENCE_MODE.DAY || lastDay === day)
      return { sleepTimeMs: toMinute(end) - toMinute(start), sleepCount: 1 }
    // The local midnight at which the day of the end begins. From 22:00 to 06:00, 2 hours lie
    // before it and 6 after. It is the only border, so a sleep over several days would put
    // everything before it on the first.
    const midnight = localDate(lastDay).valueOf()
    // Only the first part carries a count, so a night stays one sleep though its time is spread
    // over two days.
    return [
      { day, counted: { sleepTimeMs: midnight - toMinute(start), sleepCount: 1 } },
      { day: lastDay, counted: { sleepTimeMs: toMinute(end) - midnight } },
    ]
  })

/**
 * Meant for each time before subtracting, not for the difference: 10:00:50 to 10:30:10 then makes
 * 30 minutes and not 29.
 */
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
): SleepWeek[] =>
  getWeeklyTotals(createSleepTotals(sleeps, method, roundToMinute), sleeps.at(-1)?.start)

/**
 * Two decimals turn 20 minutes into 0.33 hours. The weekly mean uses these hours too: 0.33 hours
 * are 19.8 minutes, which roundToMinute brings back to 20.
 */
const getHours = ({ sleepTimeMs }: DayOf<typeof NO_SLEEP>) => round(sleepTimeMs / HOUR, 0.01)

export const SLEEP_CHART_COLOR = colorTokens.accent.sea.secondary

/**
 * Keeps one entry per week in the given order, on which StatisticsSection relies when it looks up
 * a week by its index.
 */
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

/** The daily averages of a week, as texts. */
export const getWeeklySleepStatsData = ({ days }: SleepWeek) => ({
  meanSleepDuration: getDurationLabel(roundToMinute(getDailyMean(days, getHours) * HOUR)),
  meanSleepCount: toShortText(getDailyMean(days, day => day.sleepCount)),
})
