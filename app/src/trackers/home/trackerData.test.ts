/*
 * Tests how tracker entries become day totals, weekly averages, marks in a calendar and a history
 * list. The clock is frozen before each test, because these results depend on which day and hour
 * it is now. Tests that need another moment move the fake clock themselves.
 */
import { bootstrapI18n } from "@/translations/i18n"
import { type EntryMark, getCalendarData } from "./calendarMarks"
import { createDayTotals, getDailyMean, getLastDays, getWeeklyTotals } from "./dayTotals"
import { getHistoryData } from "./entryDays"

const HOUR = 3_600_000
/**
 * A Wednesday, so its week has two full days behind it, and late enough that an hour earlier falls
 * into another hour of the same day.
 */
const NOW = new Date("2026-03-25T21:40:00").getTime()

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

test("an entry that counts for two days is shared out, and today stays out of the average", () => {
  // The night of the 23rd gives 2 hours to its own day and 6 to the next, where they join the 8 of
  // the other night: 14.
  const nights = [{ day: "2026-03-24" }, { day: "2026-03-23" }]
  const getTotals = createDayTotals(nights, { hours: 0, nights: 0 }, ({ day }) =>
    day === "2026-03-23"
      ? [
          { day, counted: { hours: 2, nights: 1 } },
          { day: "2026-03-24", counted: { hours: 6 } },
        ]
      : { hours: 8, nights: 1 },
  )
  const days = getLastDays(getTotals)
  expect(days.slice(0, 4)).toEqual([
    { date: "2026-03-25", hours: 0, nights: 0 },
    { date: "2026-03-24", hours: 14, nights: 1 },
    { date: "2026-03-23", hours: 2, nights: 1 },
    { date: "2026-03-22", hours: 0, nights: 0 },
  ])
  const getMean = (birthDay?: string) =>
    getDailyMean(getWeeklyTotals(getTotals, { birthDay })[0], ({ hours }) => hours)
  // Monday and Tuesday count, Wednesday is today: (2 + 14) / 2 = 8.
  expect(getMean()).toBe(8)
  // The days before the birth don't count.
  expect(getMean("2026-03-24")).toBe(14)
  // Born today, the child has no full day yet, and the mean must be 0 and not the NaN of a
  // division by no days.
  expect(getMean("2026-03-25")).toBe(0)
})

test("the current week stands even when the only entry lies in the next one", () => {
  // A Sunday evening; the oldest entry is on the Monday after it.
  jest.setSystemTime(new Date("2026-03-29T22:00:00"))
  const getTotals = createDayTotals([], { hours: 0 }, () => ({}))
  const weeks = getWeeklyTotals(getTotals, { oldest: Date.parse("2026-03-30T06:00:00") })
  expect(weeks.map(({ weekRange }) => weekRange.start)).toEqual(["2026-03-23"])
})

test("an entry that goes on is drawn up to now, however often it is drawn", () => {
  const entry = { id: 1, day: "2026-03-25" }
  const draw = () => {
    // The entry stays the same object between drawings while its mark is made anew, so marks
    // remembered from the first drawing would show here as a missing hour 22.
    const getMark = (): EntryMark => ({ start: NOW - HOUR, end: null })
    return Object.keys(getCalendarData([entry], getMark)["2026-03-25"])
  }
  expect(draw()).toEqual(["20", "21"])
  jest.setSystemTime(NOW + HOUR)
  expect(draw()).toEqual(["20", "21", "22"])
})

test("a night is drawn once in each hour, also when clocks change", () => {
  const draw = (start: string, end: string) => {
    const mark = { start: Date.parse(start), end: Date.parse(end) }
    const days = Object.values(getCalendarData([{ id: 1, day: start.slice(0, 10) }], () => mark))
    // Each pair holds an hour and its number of marks. In autumn the hour that occurs twice must
    // still have one mark; in spring the skipped hour 2 must have none. This needs a time zone
    // whose clocks change on these nights.
    return days.flatMap(hours =>
      Object.entries(hours).map(([hour, marks]) => [+hour, marks.length]),
    )
  }
  const hours = (...list: number[]) => list.map(hour => [hour, 1])
  const autumn = draw("2026-10-24T22:40", "2026-10-25T06:10")
  expect(autumn).toEqual(hours(22, 23, 0, 1, 2, 3, 4, 5, 6))
  const spring = draw("2026-03-28T22:40", "2026-03-29T06:10")
  expect(spring).toEqual(hours(22, 23, 0, 1, 3, 4, 5, 6))
})

test("the time since the entry before counts from its end, when there is one", () => {
  const sleep = (start: number, end?: number) => ({ id: start, day: "2026-03-25", start, end })
  const sleeps = [sleep(20, 21), sleep(10), sleep(9, 10), sleep(7, 8), sleep(5, 8)]
  const [{ data }] = getHistoryData(sleeps, {
    getTime: ({ start }) => start * HOUR,
    // A missing end stays undefined, so the latest known end is kept for the next entry.
    getEnd: ({ end }) => end && end * HOUR,
    // Null says that the entry is in progress, which takes it out of the list.
    getMark: ({ start, end = null }) => ({ start, end }),
  })
  // The sleep at 10 hasn't ended: the one before it counts. The last two overlap by an hour.
  expect(data.map(item => [item.measure.id, item.timeSinceLatestMeasure])).toEqual([
    [20, 10 * HOUR],
    [9, HOUR],
    [7, HOUR],
    [5, undefined],
  ])
})
