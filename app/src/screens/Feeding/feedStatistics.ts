/*
 * Turns a child's feeds into weekly chart series and into averages as texts. getFeedStatisticsData
 * comes first: its weeks of day totals are what the two chart builders and getWeeklyFeedStatsData
 * take. In both charts the bars hold counts per day and the line holds an amount, hours of
 * breastfeeding or bottle volume. Totals stay in millilitres until a value is prepared for
 * display, and isImperial decides there whether it is converted.
 */
import type { TFunction } from "i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { round } from "@/domain/numbers"
import { convertMetricToImperial } from "@/domain/units"
import type { GraphWeek } from "@/trackers/charts/WeeklyStatistics/graphWeek"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { getDailyMean, getWeeklyTotals, toSeries, toShortText } from "@/trackers/home/dayTotals"

import { UNIT } from "./bottle"
import { CHART_COLORS } from "./colors"
import { countBottles, createFeedTotals, type FeedDay, type FeedStatsWeek } from "./feedTotals"

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const Y_UNIT = "JOURNALING.FEED.STATISTICS.GRAPH.Y_UNIT"

/** The weeks from the current one back to the oldest loaded feed, also those without any. */
export const getFeedStatisticsData = (feeds: readonly ChildFeed[]): FeedStatsWeek[] =>
  getWeeklyTotals(createFeedTotals(feeds), feeds.at(-1)?.date)

/**
 * Rounds to hundredths of an hour, so 1,000 seconds (0.277...) become 0.28. getWeeklyFeedStatsData
 * averages these rounded hours and rounds again to whole minutes: a mean of 0.28 hours is
 * 1,008,000 ms, which ends up as 17 minutes.
 */
const getHours = ({ breastfeedTimeSeconds }: FeedDay) => round(breastfeedTimeSeconds / 3600, 0.01)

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

const toVolume = (milliliters: number, isImperial: boolean) =>
  isImperial ? convertMetricToImperial(milliliters, UNIT).values[0] : milliliters

/**
 * Converts 0 just to read the unit, because the axis label needs one without having a volume.
 */
const getVolumeUnit = (isImperial: boolean) =>
  isImperial ? convertMetricToImperial(0, UNIT).units[0] : UNIT

export const getBottleFeedStatsData = (
  weeks: readonly FeedStatsWeek[],
  t: TFunction,
  isImperial = false,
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
      data: toSeries(days, day => toVolume(day.babyBottleQuantityMl, isImperial)),
      color: CHART_COLORS.bottleVolume,
      unitLabel: `${t(`${Y_UNIT}.BOTTLE`)} (${getVolumeUnit(isImperial)})`,
    },
  }))

/**
 * A mean of 0 skips the conversion and reads as 0 with the unit from getVolumeUnit, in both
 * systems. Metric means are rounded to whole numbers, so 92.5 becomes 93.
 */
const describeVolume = (milliliters: number, isImperial: boolean) =>
  isImperial && milliliters
    ? convertMetricToImperial(milliliters, UNIT).display
    : `${Math.round(milliliters)} ${getVolumeUnit(isImperial)}`

/** The daily averages of a week, as texts. */
export const getWeeklyFeedStatsData = ({ days }: FeedStatsWeek, isImperial = false) => ({
  meanBreastfeedTime: getDurationLabel(round(getDailyMean(days, getHours) * HOUR, MINUTE)),
  meanBreastfeedCount: toShortText(getDailyMean(days, day => day.breastfeedCount)),
  meanBabyBottleVolume: describeVolume(
    getDailyMean(days, day => day.babyBottleQuantityMl),
    isImperial,
  ),
  meanBabyBottleCount: toShortText(getDailyMean(days, countBottles)),
})
