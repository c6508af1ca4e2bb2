/*
 * Checks the rules for a single sleep and the totals over several. The times are written without a
 * zone and are therefore read as local ones, which suits code that asks for local hours and
 * midnights. The totals run against a clock fixed on a Thursday at 15:00, from which today and the
 * current week follow.
 */
import { type ChildSleep, formatChildSleep } from "@/api/childSleep"
import { getDayText } from "@/domain/dates"
import { bootstrapI18n, i18n } from "@/translations/i18n"

import { getSleepType, isTooLong } from "./sleepRules"
import {
  getSleepStatisticsData,
  getSleepSummaryData,
  getWeeklySleepStatsData,
  toSleepGraph,
} from "./sleepTotals"

beforeAll(() => bootstrapI18n("en"))

let lastId = 0
/**
 * Without an end the sleep is still in progress. Its day is the one on which it starts.
 */
const sleep = (start: string, end?: string): ChildSleep => {
  lastId += 1
  return formatChildSleep({
    id: lastId,
    childId: 1,
    type: "NAP",
    day: getDayText(start),
    start,
    end,
  })
}
const between = (start: string, end: string) => ({ start: Date.parse(start), end: Date.parse(end) })

// From 18:00 to 20:00 the middle is 19:00, where the night begins. From 06:00 to 07:58 it is
// 06:59, the last minute before the night ends at 7.
test.each([
  ["18:59 in its middle", "2026-03-24T17:59", "2026-03-24T19:59", "NAP"],
  ["19:00 in its middle", "2026-03-24T18:00", "2026-03-24T20:00", "NIGHT"],
  ["6:59 in its middle", "2026-03-24T06:00", "2026-03-24T07:58", "NIGHT"],
  ["7:00 in its middle", "2026-03-24T06:00", "2026-03-24T08:00", "NAP"],
  ["midnight in between", "2026-03-24T21:00", "2026-03-25T07:00", "NIGHT"],
])("a sleep with %s is told apart", (_, start, end, type) => {
  expect(getSleepType(between(start, end))).toBe(type)
})

test("fifteen hours pass with their last minute", () => {
  const isRefused = (end: string) => isTooLong(between("2026-03-24T18:00:00", end))
  // 900 minutes and 59 seconds are truncated to 900, which is still allowed. One second later it
  // is 901.
  expect(["2026-03-25T09:00:59", "2026-03-25T09:01:00"].map(isRefused)).toEqual([false, true])
})

describe("the totals", () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-26T15:00:00") }))
  afterEach(() => jest.useRealTimers())

  const NIGHT = sleep("2026-03-24T22:00", "2026-03-25T06:00")
  // Its end already belongs to the next day, so HOURS splits this sleep as well, with no time left
  // for the second day.
  const UNTIL_MIDNIGHT = sleep("2026-03-23T22:00", "2026-03-24T00:00")
  // Newest first, because getSleepStatisticsData takes the last element for the oldest sleep.
  const SLEEPS = [sleep("2026-03-26T14:00"), NIGHT, UNTIL_MIDNIGHT]

  test.each([
    ["DAY", ["0min 0", "0min 0", "8h 1", "2h 1"], [2, 8, 0, 0]],
    ["HOURS", ["0min 0", "6h 0", "2h 1", "2h 1"], [2, 2, 6, 0]],
  ] as const)("count a night by the method %s, and no sleep in progress", (method, days, hours) => {
    const summary = getSleepSummaryData(SLEEPS, method).slice(0, 4)
    expect(summary.map(day => `${day.totalSleepDuration} ${day.totalSleepCount}`)).toEqual(days)
    // The summary runs from today backwards, the chart from Monday up to today, so the long night
    // stands third in the one and second in the other.
    const [{ graphLineConfig }] = toSleepGraph(getSleepStatisticsData(SLEEPS, method), i18n.t)
    expect(graphLineConfig?.data.map(({ value }) => value)).toEqual(hours)
  })

  test("count the time once in which two phones have timed a sleep", () => {
    const other = sleep("2026-03-24T21:50", "2026-03-25T05:40")
    const nap = sleep("2026-03-25T06:00", "2026-03-25T06:30")
    const [, , night] = getSleepSummaryData([nap, NIGHT, other], "DAY")
    expect(night).toMatchObject({ totalSleepDuration: "8h 10min", totalSleepCount: 1 })
  })

  test("cut seconds off in the summary and round them in the chart", () => {
    const nap = [sleep("2026-03-26T10:00:50", "2026-03-26T10:30:10")]
    // 10:00:50 and 10:30:10 are cut to 10:00 and 10:30, but rounded to 10:01 and 10:30. That makes
    // 30 minutes here and 29 in the chart.
    expect(getSleepSummaryData(nap, "DAY")[0].totalSleepDuration).toBe("30min")
    expect(getSleepStatisticsData(nap, "DAY")[0].days[3].sleepTimeMs).toBe(29 * 60_000)
  })

  test("average the days before today, also those without sleep", () => {
    const lastWeek = ["16", "18", "20"].map(day =>
      sleep(`2026-03-${day}T08:00`, `2026-03-${day}T18:00`),
    )
    // In the current week 2, 8 and 0 hours over the three days before today average 3h 20min. In
    // the week before, 30 hours over seven days make 4h 17min. The reversal keeps the newest sleep
    // first.
    const weeks = getSleepStatisticsData([...SLEEPS, ...lastWeek.reverse()], "DAY")
    expect(weeks.map(getWeeklySleepStatsData)).toEqual([
      { meanSleepDuration: "3h 20min", meanSleepCount: "0.7" },
      { meanSleepDuration: "4h 17min", meanSleepCount: "0.4" },
    ])
  })
})
