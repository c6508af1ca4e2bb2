/*
 * Checks the fertility card together with the cycle forecasts beneath it, using fixed days. The
 * first table sets the clock and compares the card's three texts; the later tests pass today as an
 * argument or need no clock. The translate helper reduces a text to its count and the last part of
 * its key, so expectations don't depend on any wording.
 */
import type { CycleData, CyclePreferences } from "./cycle"
import { getMainCardInfo } from "./cycleCard"
import { endAtPregnancies } from "./cycleDays"
import { getCycleOutlook, getCycleState } from "./cycleOutlook"
import type { Pregnancy } from "./user"

const cycle = (startDate: string, durationInDay: number, next?: string): CycleData => ({
  id: 1,
  appUserId: 1,
  startDate,
  durationInDay,
  menstruationDurationInDay: 5,
  nextCycleStartPrediction: next,
})

/** The last part of a text's key, and its number. */
const translate = (key: string, options?: { count: number }) =>
  [options?.count, key.split(".").at(-1)].filter(part => part !== undefined).join(" ")

/**
 * The prediction agrees with the length: 28 days after March 1 is March 29.
 */
const MARCH = cycle("2024-03-01", 28, "2024-03-29")
/**
 * Runs until February 15, while the cycle after it is expected to last 28 days.
 */
const TESTED = { ...cycle("2024-01-01", 45), nextDurationPredictionInDay: 28 }
const PREDICTION = { mode: "PREDICTION", purpose: "TRACKING" } as const
const MANUAL = { mode: "MANUAL", purpose: "TRACKING" } as const
const CONCEPTION = { mode: "PREDICTION", purpose: "CONCEPTION" } as const

// The table below fakes the clock, which would otherwise stay fixed for the tests that follow.
afterEach(() => jest.useRealTimers())

// Columns: today, cycle, preferences, then the period, chance and ovulation texts. For MARCH the
// ovulation is on day 28 - 15 = 13, which is March 14, so March 12 reads "2 DAY 2 NEXT": first the
// value, then the label with its own count.
test.each<[string, CycleData, CyclePreferences, string, string, string | undefined]>([
  ["2024-03-01", MARCH, PREDICTION, "TODAY PERIOD_NEXT", "LOW", "13 DAY 13 NEXT"],
  ["2024-03-03", MARCH, PREDICTION, "3 DAY PERIOD_STARTED", "LOW", "11 DAY 11 NEXT"],
  ["2024-03-12", MARCH, PREDICTION, "17 DAY PERIOD_NEXT", "HIGH", "2 DAY 2 NEXT"],
  ["2024-03-12", MARCH, CONCEPTION, "17 DAY PERIOD_NEXT", "HIGH_ALT", "2 DAY 2 NEXT"],
  ["2024-03-12", MARCH, MANUAL, "11 DAY PERIOD_PRESENT", "HIGH", undefined],
  ["2024-03-14", MARCH, PREDICTION, "15 DAY PERIOD_NEXT", "HIGH", "TODAY 0 NEXT"],
  ["2024-03-29", MARCH, PREDICTION, "TODAY PERIOD_NEXT", "LOW", "13 DAY 13 NEXT"],
  ["2024-03-30", MARCH, PREDICTION, "TODAY PERIOD_LATE", "LOW", "12 DAY 12 NEXT"],
  ["2024-04-05", MARCH, PREDICTION, "7 DAY PERIOD_LATE", "LOW", "6 DAY 6 NEXT"],
  [
    "2024-02-20",
    cycle("2024-01-01", 21),
    PREDICTION,
    "29 DAY PERIOD_LATE",
    "LOW",
    "19 DAY 19 NEXT",
  ],
  // A short cycle that is late: the next ovulation comes before a month is over.
  ["2024-01-28", cycle("2024-01-01", 21), PREDICTION, "6 DAY PERIOD_LATE", "HIGH", "TODAY 0 NEXT"],
  // A positive test has made this cycle longer than the next one will be.
  ["2024-02-01", TESTED, PREDICTION, "14 DAY PERIOD_NEXT", "HIGH", "27 DAY 27 NEXT"],
  ["2024-03-01", cycle("2024-01-01", 25), CONCEPTION, "35 DAY PERIOD_LATE", "", "-- 0 NEXT"],
  // A month is over, but not this long cycle.
  ["2024-02-03", cycle("2024-01-01", 50), PREDICTION, "17 DAY PERIOD_NEXT", "HIGH", "2 DAY 2 NEXT"],
])("on %s the card tells period, chance and ovulation", (today, data, preferences, ...expected) => {
  // The text names no zone, so this is 23:30 local time. The counts must follow the calendar day
  // and not the hours that are left of it.
  jest.useFakeTimers({ now: new Date(`${today}T23:30`) })
  const { menstruation, label, ovulation } = getMainCardInfo(data, preferences, translate)
  // In manual mode there is no ovulation line, and undefined has to stay undefined.
  const toText = (line?: { value: string; label: string }) => line && `${line.value} ${line.label}`
  expect([toText(menstruation), label, toText(ovulation)]).toEqual(expected)
})

test("the newest cycle foretells the next ones; without a length it foretells none", () => {
  const newest = { ...MARCH, nextDurationPredictionInDay: 30 }
  const getStarts = (today: string, length = 30) =>
    getCycleOutlook(
      { ...newest, nextDurationPredictionInDay: length },
      { today, lastDay: "2024-05-28" },
    ).expected.map(({ startDate }) => startDate)
  // April 29 is 59 days after the period began, so there is still a forecast; April 30 is day 60
  // and has none. Starts follow each other by 30 days, and one that falls on lastDay is included.
  expect(getStarts("2024-04-29")).toEqual(["2024-03-29", "2024-04-28", "2024-05-28"])
  expect(getStarts("2024-04-30")).toEqual([])
  // A length of 0 would never move the forecast on towards lastDay.
  expect(getStarts("2024-03-05", 0)).toEqual([])
})

const LOSS = { active: false, endDate: "2024-02-20" }

// March 31 is 90 days after January 1 and still counts as running; one day more is stale. An
// active pregnancy outranks that. A period that begins on the very day a pregnancy ended already
// starts a new running cycle.
test.each([
  ["2024-01-01", "2024-03-31", [], "running"],
  ["2024-01-01", "2024-04-01", [], "stale"],
  ["2024-01-01", "2024-04-01", [{ active: true }, LOSS], "pregnant"],
  ["2024-01-01", "2024-03-01", [LOSS], "afterPregnancy"],
  ["2024-02-20", "2024-03-01", [LOSS], "running"],
  [undefined, "2024-03-01", [LOSS], "afterPregnancy"],
  [undefined, "2024-03-01", [], "unknown"],
])(
  "after a period on %s the user stands on %s, with %j, at: %s",
  (start, today, pregnancies, state) => {
    expect(getCycleState(start, pregnancies, today)).toBe(state)
    const newest = start ? cycle(start, 28) : undefined
    const { running, expected } = getCycleOutlook(newest, {
      pregnancies,
      today,
      lastDay: "2025-01-01",
    })
    // A pregnancy keeps the running cycle but, as the next line checks, foretells no further ones.
    expect(!!running).toBe(state === "running" || state === "pregnant")
    if (state !== "running") expect(expected).toEqual([])
  },
)

test("a cycle in which a pregnancy began ends there", () => {
  const pregnancy = { start: "2024-01-15", endDate: "2024-02-20" } as Pregnancy
  // Newest first, each cycle reaching to the start of the next. The pregnancy began 14 days into
  // the one of January 1, which is cut from 84 to 14 days; its neighbours keep their lengths.
  const cycles = [cycle("2024-03-25", 28), cycle("2024-01-01", 84), cycle("2023-12-04", 28)]
  const lived = endAtPregnancies(cycles, [pregnancy])
  expect(lived.map(({ durationInDay, hasPregnancy }) => [durationInDay, !!hasPregnancy])).toEqual([
    [28, false],
    [14, true],
    [28, false],
  ])
})
