import type { TFunction } from "i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { round } from "@/domain/numbers"
import { convertMetricToImperial } from "@/domain/units"
import type { GraphWeek, WeekRange } from "@/trackers/charts/WeeklyStatistics/graphWeek"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { getMean, getWeeks, toShortText, withoutToday } from "@/trackers/home/weeks"

import { UNIT } from "./bottle"
import { CHART_COLORS } from "./colors"
import { createDayTotals, type FeedDayTotals } from "./feedTotals"

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const Y_UNIT = "JOURNALING.FEED.STATISTICS.GRAPH.Y_UNIT"

type FeedDay = FeedDayTotals & { date: string }

export interface FeedStatsWeek {
  weekRange: WeekRange
  /** Monday first; days that haven't begun are left out. */
  days: FeedDay[]
}

/** The weeks from the current one back to the oldest loaded feed, also those without any. */
export const getFeedStatisticsData = (feeds: readonly ChildFeed[]): FeedStatsWeek[] => {
  const getTotals = createDayTotals(feeds)
  return getWeeks(feeds.at(-1)?.date).map(({ weekRange, days }) => ({
    weekRange,
    days: days.map(date => ({ date, ...getTotals(date) })),
  }))
}

const getHours = ({ breastfeedTimeSeconds }: FeedDay) => round(breastfeedTimeSeconds / 3600, 0.01)

const toSeries = (days: readonly FeedDay[], getValue: (day: FeedDay) => number) =>
  days.map(day => ({ date: day.date, value: getValue(day) }))

const AXIS = { placeholderRange: { min: 0, max: 6 }, forceStartAtZero: true }

export const getBreastFeedStatsData = (
  weeks: readonly FeedStatsWeek[],
  t: TFunction,
): GraphWeek[] =>
  weeks.map(({ weekRange, days }) => ({
    weekRange,
    graphBarConfig: [
      { data: toSeries(days, day => day.breastfeedCount), color: CHART_COLORS.breastfeeds },
    ],
    graphLineConfig: {
      ...AXIS,
      data: toSeries(days, getHours),
      color: CHART_COLORS.breastfeeds,
      unitLabel: t(`${Y_UNIT}.DEFAULT.HOURS`),
      fallbackUnit: { label: t(`${Y_UNIT}.DEFAULT.MINUTES`), base: 60 },
    },
  }))

export const getBottleFeedStatsData = (
  weeks: readonly FeedStatsWeek[],
  t: TFunction,
): GraphWeek[] =>
  weeks.map(({ weekRange, days }) => ({
    weekRange,
    graphBarConfig: [
      {
        data: toSeries(days, day => day.babyArtificialMilkBottleCount),
        color: CHART_COLORS.formulaBottles,
      },
      {
        data: toSeries(days, day => day.babyMotherMilkBottleCount),
        color: CHART_COLORS.breastMilkBottles,
      },
    ],
    graphLineConfig: {
      ...AXIS,
      data: toSeries(days, day => day.babyBottleQuantityMl),
      color: CHART_COLORS.bottleVolume,
      unitLabel: t(`${Y_UNIT}.BOTTLE`),
    },
  }))

const describeVolume = (milliliters: number, isImperial: boolean) =>
  isImperial
    ? convertMetricToImperial(milliliters, UNIT).display
    : `${Math.round(milliliters)} ${UNIT}`

/** A day's average in a week, as texts. */
export const getWeeklyFeedStatsData = (week: FeedStatsWeek, isImperial = false) => {
  const days = withoutToday(week.days)
  const getMeanOf = (getValue: (day: FeedDay) => number) => getMean(days.map(getValue))
  return {
    meanBreastfeedTime: getDurationLabel(round(getMeanOf(getHours) * HOUR, MINUTE)),
    meanBreastfeedCount: toShortText(getMeanOf(day => day.breastfeedCount)),
    meanBabyBottleVolume: days.length
      ? describeVolume(
          getMeanOf(day => day.babyBottleQuantityMl),
          isImperial,
        )
      : `0 ${isImperial ? "oz" : UNIT}`,
    meanBabyBottleCount: toShortText(
      getMeanOf(day => day.babyArtificialMilkBottleCount + day.babyMotherMilkBottleCount),
    ),
  }
}
