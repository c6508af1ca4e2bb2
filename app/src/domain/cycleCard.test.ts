import type { CycleData, CyclePreferences } from "./cycle"
import { getMainCardInfo } from "./cycleCard"
import { getPredictedCycles, isStale } from "./cycleDays"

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

const MARCH = cycle("2024-03-01", 28, "2024-03-29")
const PREDICTION = { mode: "PREDICTION", purpose: "TRACKING" } as const
const MANUAL = { mode: "MANUAL", purpose: "TRACKING" } as const
const CONCEPTION = { mode: "PREDICTION", purpose: "CONCEPTION" } as const

afterEach(() => jest.useRealTimers())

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
  ["2024-02-20", cycle("2024-01-01", 21), PREDICTION, "29 DAY PERIOD_LATE", "LOW", "2 DAY 2 LATE"],
  // A month is over, but not this long cycle.
  ["2024-02-03", cycle("2024-01-01", 50), PREDICTION, "17 DAY PERIOD_NEXT", "HIGH", "2 DAY 2 NEXT"],
])("on %s the card tells period, chance and ovulation", (today, data, preferences, ...expected) => {
  jest.useFakeTimers({ now: new Date(`${today}T23:30`) })
  const { menstruation, label, ovulation } = getMainCardInfo(data, preferences, translate)
  const toText = (line?: { value: string; label: string }) => line && `${line.value} ${line.label}`
  expect([toText(menstruation), label, toText(ovulation)]).toEqual(expected)
})

test("the newest cycle foretells the next ones; without a length it foretells none", () => {
  const newest = { ...MARCH, nextDurationPredictionInDay: 30 }
  const starts = getPredictedCycles(newest, "2024-05-28").map(({ startDate }) => startDate)
  expect(starts).toEqual(["2024-03-29", "2024-04-28", "2024-05-28"])
  expect(getPredictedCycles({ ...newest, nextDurationPredictionInDay: 0 }, "2024-05-28")).toEqual(
    [],
  )
})

test("a cycle is stale from the 91st day after its start", () => {
  expect(isStale(cycle("2024-01-01", 28), "2024-03-31")).toBe(false)
  expect(isStale(cycle("2024-01-01", 28), "2024-04-01")).toBe(true)
})
