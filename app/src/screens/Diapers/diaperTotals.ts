import type { DiaperEntry } from "@/api/diapers"
import type { GraphWeek } from "@/trackers/charts/WeeklyStatistics/graphWeek"
import {
  createDayTotals,
  getDailyMean,
  getLastDays,
  getWeeklyTotals,
  toSeries,
  toShortText,
  type WeekOf,
} from "@/trackers/home/dayTotals"

import { DIAPER_STOOL_COLOR, DIAPER_URINE_COLOR } from "./diaperContents"

const NO_DIAPER = { urine: 0, stool: 0, total: 0 }

export type DiaperWeek = WeekOf<typeof NO_DIAPER>

/** A diaper with both contents counts for each of them, and as one diaper. */
export const createDiaperTotals = (diapers: readonly DiaperEntry[]) =>
  createDayTotals(diapers, NO_DIAPER, ({ content }) => ({
    urine: content === "stool" ? 0 : 1,
    stool: content === "urine" ? 0 : 1,
    total: 1,
  }))

/** The last seven days, today first. */
export const getDiaperSummaryData = (diapers: readonly DiaperEntry[]) =>
  getLastDays(createDiaperTotals(diapers))

/** The weeks from the current one back to the oldest loaded diaper, also those without any. */
export const getDiaperStatisticsData = (diapers: readonly DiaperEntry[]): DiaperWeek[] => {
  const oldest = diapers.at(-1)
  return getWeeklyTotals(createDiaperTotals(diapers), oldest && Date.parse(oldest.date))
}

export const toDiaperGraph = (weeks: readonly DiaperWeek[]): GraphWeek[] =>
  weeks.map(({ weekRange, days }) => ({
    weekRange,
    graphBarConfig: [
      { data: toSeries(days, day => day.urine), color: DIAPER_URINE_COLOR },
      { data: toSeries(days, day => day.stool), color: DIAPER_STOOL_COLOR },
    ],
  }))

/** The daily averages of a week, as texts. */
export const getWeeklyDiaperStatsData = ({ days }: DiaperWeek) => ({
  urine: toShortText(getDailyMean(days, day => day.urine)),
  stool: toShortText(getDailyMean(days, day => day.stool)),
  total: toShortText(getDailyMean(days, day => day.total)),
})
