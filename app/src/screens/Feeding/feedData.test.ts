/*
 * Checks how feeds turn into calendar marks, daily summaries, weekly averages, chart data and
 * history. Small builders create the feeds from local times, and the clock is fixed to a
 * Wednesday, because several results depend on which day is today. The tests compare finished
 * texts, so they cover rounding and units too.
 */
import type { Bottle, Breastfeed, ChildFeed } from "@/api/childFeeding"
import { getDayText } from "@/domain/dates"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { getCalendarData } from "@/trackers/home/calendarMarks"
import { getHistoryData } from "@/trackers/home/entryDays"
import { bootstrapI18n, i18n } from "@/translations/i18n"
import {
  getBottleFeedStatsData,
  getFeedStatisticsData,
  getWeeklyFeedStatsData,
} from "./feedStatistics"
import { feedTracker } from "./feedTracker"
import { getFeedSummaryData } from "./getFeedSummaryData"

// The expected texts, such as "1h" and "4.1 oz", are those of the English locale.
beforeAll(() => bootstrapI18n("en"))

let lastId = 0
/**
 * Gives each feed its own id. A time without an offset is read as local time, and `day` comes from
 * the same date, so the two agree.
 */
const at = (text: string) => {
  lastId += 1
  const date = new Date(text)
  return { id: lastId, childId: 1, date: date.getTime(), day: getDayText(date) }
}
/**
 * Takes minutes but stores seconds: 5 and 5 become 300 and 300.
 */
const breastfeed = (text: string, minutes: number, rightMinutes = 0): Breastfeed => ({
  ...at(text),
  type: "BREAST",
  leftBreastDurationSecond: minutes * 60,
  rightBreastDurationSecond: rightMinutes * 60,
})
const bottle = (text: string, bottleMilliliter = 120, motherMilk = false): Bottle => ({
  ...at(text),
  type: "BOTTLE",
  bottleMilliliter,
  motherMilk,
})

const WEDNESDAY = new Date("2026-03-25T15:00:00")
const MONDAY = new Date("2026-03-23T15:00:00")

// Set anew before each test, so the Monday that one of them sets doesn't leak into the next.
beforeEach(() => jest.useFakeTimers({ now: WEDNESDAY }))
afterEach(() => jest.useRealTimers())

describe("the calendar", () => {
  // Flattens the marks, nested by day and hour, into rows of the tile and its free share above and
  // below. Rounding to two digits makes 55/60 comparable as 0.92.
  const draw = (feed: ChildFeed) =>
    Object.entries(getCalendarData([feed], feedTracker.getMark)).flatMap(([day, hours]) =>
      Object.entries(hours).flatMap(([hour, marks]) =>
        marks.map(({ topPercentage, bottomPercentage }) => [
          `${day} ${hour}`,
          Number(topPercentage.toFixed(2)),
          Number(bottomPercentage.toFixed(2)),
        ]),
      ),
    )

  // Ten minutes from 23:55 are split at midnight: the first tile is free for 55/60 at the top, the
  // second for 55/60 at the bottom. A feed of no length at 10:58 is drawn as five minutes at the
  // start of the next hour. A bottle fills the half hour in which it was given.
  test.each([
    [
      "a feed goes on after midnight",
      breastfeed("2026-03-23T23:55", 5, 5),
      [
        ["2026-03-23 23", 0.92, 0],
        ["2026-03-24 0", 0, 0.92],
      ],
    ],
    ["an hour fills its tile", breastfeed("2026-03-23T10:00", 60), [["2026-03-23 10", 0, 0]]],
    ["no time at all is drawn", breastfeed("2026-03-23T10:58", 0), [["2026-03-23 11", 0, 0.92]]],
    ["a bottle before the half hour", bottle("2026-03-23T14:29"), [["2026-03-23 14", 0, 0.5]]],
    ["a bottle after the half hour", bottle("2026-03-23T14:30"), [["2026-03-23 14", 0.5, 0]]],
  ])("%s", (_, feed, marks) => {
    expect(draw(feed)).toEqual(marks)
  })
})

test("a feed counts for the day on which it starts", () => {
  const feeds = [
    bottle("2026-03-25T08:00", 120, true),
    breastfeed("2026-03-24T23:50", 20, 15),
    breastfeed("2026-03-24T12:00", 25),
  ]
  // The feed from 23:50 lasts 35 minutes and ends today, yet all of it goes to yesterday: 35 + 25
  // = 60 minutes, or "1h", while today has "0min".
  const [today, yesterday, ...earlier] = getFeedSummaryData(feeds)
  expect(today).toEqual({
    date: "2026-03-25",
    totalBreastfeedTime: "0min",
    totalBreastfeedCount: 0,
    totalBabyBottleVolume: "120mL",
    totalBabyBottleCount: 1,
  })
  expect(yesterday).toMatchObject({ totalBreastfeedTime: "1h", totalBreastfeedCount: 2 })
  // With today and yesterday, this makes seven days, including those without feeds.
  expect(earlier).toHaveLength(5)
  expect(getFeedSummaryData(feeds, true)[0].totalBabyBottleVolume).toBe("4.1 oz")
})

describe("the weekly averages", () => {
  test("leave out today, and count the days without a feed", () => {
    // The 500 mL are today's and would show at once in the averages if today were counted.
    const feeds = [
      bottle("2026-03-25T08:00", 500),
      bottle("2026-03-24T08:00", 100),
      bottle("2026-03-23T08:00", 161),
      breastfeed("2026-03-23T07:00", 60),
      breastfeed("2026-03-06T07:00", 70),
    ]
    const weeks = getFeedStatisticsData(feeds)
    // Weeks start on Monday and come newest first. The current one stops at today, hence 3 days,
    // and the two weeks without feeds aren't skipped.
    expect(weeks.map(({ weekRange, days }) => [weekRange.start, days.length])).toEqual([
      ["2026-03-23", 3],
      ["2026-03-16", 7],
      ["2026-03-09", 7],
      ["2026-03-02", 7],
    ])
    // Two days count, Monday and Tuesday: (100 + 161) / 2 = 130.5, rounded to 131 mL, and one
    // breastfeed of 60 minutes gives 30 minutes and 0.5 a day.
    expect(getWeeklyFeedStatsData(weeks[0])).toEqual({
      meanBreastfeedTime: "30min",
      meanBreastfeedCount: "0.5",
      meanBabyBottleVolume: "131 mL",
      meanBabyBottleCount: "1",
    })
    expect(getWeeklyFeedStatsData(weeks[0], true).meanBabyBottleVolume).toBe("4.4 oz")
    // A past week is divided by all its 7 days: 70 / 7 = 10 minutes, and 1 / 7 is rounded to 0.1.
    expect(getWeeklyFeedStatsData(weeks[3])).toMatchObject({
      meanBreastfeedTime: "10min",
      meanBreastfeedCount: "0.1",
    })
  })

  test("are 0 on a Monday", () => {
    // On a Monday the week holds only today, which is left out. No day remains to divide by, and
    // the averages must still be 0, not NaN.
    jest.setSystemTime(MONDAY)
    const [week] = getFeedStatisticsData([bottle("2026-03-23T08:00")])
    expect(week.days.map(({ date }) => date)).toEqual(["2026-03-23"])
    expect(getWeeklyFeedStatsData(week)).toEqual({
      meanBreastfeedTime: "0min",
      meanBreastfeedCount: "0",
      meanBabyBottleVolume: "0 mL",
      meanBabyBottleCount: "0",
    })
    expect(getWeeklyFeedStatsData(week, true).meanBabyBottleVolume).toBe("0 oz")
  })
})

test("the bottles' chart counts in the unit that the user has chosen", () => {
  const weeks = getFeedStatisticsData([bottle("2026-03-23T08:00", 120)])
  const getLine = (isImperial: boolean) => {
    const [{ graphLineConfig }] = getBottleFeedStatsData(weeks, i18n.t, isImperial)
    // The last four characters of the label are the unit in its brackets.
    return [graphLineConfig?.data[0].value.toFixed(1), graphLineConfig?.unitLabel.slice(-4)]
  }
  expect([getLine(false), getLine(true)]).toEqual([
    ["120.0", "(mL)"],
    ["4.1", "(oz)"],
  ])
})

test("the history has the newest day first and tells how long ago the feed before was", () => {
  // Deliberately out of order, as the history has to do the sorting.
  const feeds = [
    bottle("2026-03-25T08:00"),
    breastfeed("2026-03-24T12:00", 10),
    bottle("2026-03-25T05:45"),
    // 24 hours on the clock, in the night of the change to summer time: 28 to 29 March.
    bottle("2026-03-29T12:00"),
    bottle("2026-03-28T12:01"),
    bottle("2026-03-27T12:01"),
  ]
  const days = getHistoryData(feeds, feedTracker).map(({ date, data }) => [
    date,
    ...data.map(({ timeSinceLatestMeasure: time }) => time && getDurationLabel(time)),
  ])
  // From 12:01 to 12:00 the next day are 23h 59min on the clock, less the hour skipped in that
  // night. A gap of a full 24 hours or more gives undefined, as does the oldest feed, which has
  // none before it. Across midnight, 12:00 to 05:45 gives "17h 45min".
  expect(days).toEqual([
    ["2026-03-29", "22h 59min"],
    ["2026-03-28", undefined],
    ["2026-03-27", undefined],
    ["2026-03-25", "2h 15min", "17h 45min"],
    ["2026-03-24", undefined],
  ])
})
