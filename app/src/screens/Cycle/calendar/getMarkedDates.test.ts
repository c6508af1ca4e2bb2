/*
 * Checks the markings that getMarkedDates computes from cycles, an outlook and symptoms. Most
 * tests build the outlook with the real getCycleOutlook, so they cover how the two work together.
 * Small helpers reduce the map of days to the starts and ends of one colour, or to the ovulation
 * days, which keeps the expected values readable. The clock is held at 2024-03-12, within the
 * newest cycle, because today is the default when no date is passed.
 */
import {
  FERTILITY_BASE_COLOR,
  FERTILITY_PREDICTION_COLOR,
  MENSTRUATION_BASE_COLOR,
  MENSTRUATION_PREDICTION_COLOR,
} from "@/design/cycleColors"
import type { CycleData, CyclePreferences } from "@/domain/cycle"
import { getCycleOutlook } from "@/domain/cycleOutlook"

import { getMarkedDates, type MarkedDates } from "./getMarkedDates"

const cycle = (startDate: string, fields: Partial<CycleData> = {}): CycleData => ({
  id: Date.parse(startDate),
  appUserId: 1,
  startDate,
  durationInDay: 28,
  menstruationDurationInDay: 5,
  ...fields,
})

/**
 * Its predicted start is 28 days on, and the cycles foretold after that last 30 days with 4 days
 * of bleeding.
 */
const newest = cycle("2024-03-01", {
  nextCycleStartPrediction: "2024-03-29",
  nextDurationPredictionInDay: 30,
  nextMenstruationDurationPredictionInDay: 4,
})
const PREDICTION = { mode: "PREDICTION" } as const
/**
 * The least a call needs, with nothing foretold. It is spread first so that a test can replace the
 * outlook.
 */
const options = { symptoms: [], outlook: { expected: [] } }

/** The days that a colour covers, joined to runs: "03-10..03-15". */
const getRuns = (markedDates: MarkedDates, color: string) =>
  Object.keys(markedDates)
    .sort()
    .flatMap(day =>
      (markedDates[day]?.periods ?? [])
        .filter(line => line.color === color && line.title)
        .map(({ title }) => `${title} ${day.slice(5)}`),
    )

const getOvulations = (markedDates: MarkedDates) =>
  Object.keys(markedDates)
    .filter(day => markedDates[day]?.selected)
    .sort()

beforeEach(() => jest.useFakeTimers({ now: new Date("2024-03-12T12:00") }))
afterEach(() => jest.useRealTimers())

test("the newest cycle is followed by those that are expected", () => {
  const { markedDates } = getMarkedDates({
    ...options,
    cycleData: [newest, cycle("2024-02-02")],
    preferences: PREDICTION,
    outlook: getCycleOutlook(newest, { lastDay: "2024-04-30" }),
  })
  expect(getRuns(markedDates, MENSTRUATION_BASE_COLOR)).toEqual([
    "start 02-02",
    "end 02-06",
    "start 03-01",
    "end 03-05",
  ])
  // Only the finished cycle has recorded fertile days; those of the newest one are always a
  // prediction.
  expect(getRuns(markedDates, FERTILITY_BASE_COLOR)).toEqual(["start 02-11", "end 02-16"])
  // The second run ends on 05-01, past the last day asked for: a cycle that starts in time is
  // drawn in full.
  expect(getRuns(markedDates, MENSTRUATION_PREDICTION_COLOR)).toEqual([
    "start 03-29",
    "end 04-01",
    "start 04-28",
    "end 05-01",
  ])
  expect(getRuns(markedDates, FERTILITY_PREDICTION_COLOR).slice(0, 4)).toEqual([
    "start 03-10",
    "end 03-15",
    "start 04-09",
    "end 04-14",
  ])
  // Ovulation falls 15 days before the next start: 03-01 gives 02-15, 03-29 gives 03-14 and 04-28
  // gives 04-13. The slices leave out what the cycle from 04-28 adds.
  expect(getOvulations(markedDates).slice(0, 3)).toEqual(["2024-02-15", "2024-03-14", "2024-04-13"])
  // Today is day 12, yet the numbers run on to the expected length of 28.
  expect([markedDates["2024-03-01"], markedDates["2024-03-28"]]).toMatchObject([
    { cycleDay: 1 },
    { cycleDay: 28 },
  ])
})

// The state goes to the outlook alone. An active pregnancy still leaves the running cycle its
// ovulation on 03-14 but expects no further cycle; the other cases leave just the recorded one.
test.each<
  [string, Parameters<typeof getCycleOutlook>[1] & { preferences?: CyclePreferences }, string[]]
>([
  ["observing", { preferences: { mode: "MANUAL" } }, ["2024-02-15"]],
  ["a late period", { today: "2024-06-01" }, ["2024-02-15"]],
  ["a pregnancy", { pregnancies: [{ active: true }] }, ["2024-02-15", "2024-03-14"]],
  ["a loss", { pregnancies: [{ active: false, endDate: "2024-03-11" }] }, ["2024-02-15"]],
])("%s ends the predictions", (_name, { preferences = PREDICTION, ...state }, ovulations) => {
  const { markedDates } = getMarkedDates({
    ...options,
    cycleData: [newest, cycle("2024-02-02")],
    preferences,
    outlook: getCycleOutlook(newest, { ...state, lastDay: "2024-12-31" }),
  })
  expect(getOvulations(markedDates)).toEqual(ovulations)
  expect(getRuns(markedDates, MENSTRUATION_PREDICTION_COLOR)).toEqual([])
})

test("a line that meets another one keeps its place below it", () => {
  const short = cycle("2024-02-01", { durationInDay: 21, menstruationDurationInDay: 4 })
  const { markedDates } = getMarkedDates({ ...options, cycleData: [newest, short] })
  const getColors = (day: string) => markedDates[day]?.periods?.map(({ color }) => color)
  expect(getColors("2024-02-02")).toEqual([MENSTRUATION_BASE_COLOR])
  expect(getColors("2024-02-04")).toEqual([MENSTRUATION_BASE_COLOR, FERTILITY_BASE_COLOR])
  // The bleeding ended on 02-04, and the empty entry holds its row so that the fertile line
  // doesn't jump up halfway.
  expect(getColors("2024-02-05")).toEqual(["", FERTILITY_BASE_COLOR])
})

test("a very short cycle marks no day before its start", () => {
  // Counting 15 days back from the next start, 02-15, would put the ovulation on 01-31, before the
  // cycle began, so none is marked.
  const short = cycle("2024-02-01", { durationInDay: 14 })
  const { markedDates } = getMarkedDates({ ...options, cycleData: [newest, short] })
  expect(Object.keys(markedDates).sort()[0]).toBe("2024-02-01")
  expect(getOvulations(markedDates)).toEqual([])
})

test("symptoms are shown by group, two of them at most", () => {
  // HAPPY and CALM fall into one group, so four symptoms count as 3. The icons follow the fixed
  // order of the groups, not that of the entries, which puts pain before emotions.
  const symptoms = ["HAPPY", "Yoga", "MENSTRUATION_PAIN_LIGHT", "CALM"].map((symptom, id) => ({
    id,
    appUserId: 1,
    date: "2024-03-02",
    symptom,
  }))
  const { markedDates } = getMarkedDates({ ...options, symptoms })
  expect(markedDates).toEqual({
    "2024-03-02": { symptoms: { icons: ["Lightning", "Emotions"], count: 3 } },
  })
})
