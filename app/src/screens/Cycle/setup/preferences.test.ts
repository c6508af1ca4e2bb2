/*
 * Checks the conversions between a time spent trying and its start date, the changes worked out
 * for saving, and the preferences made from set-up answers. The translator returns its key, so
 * translated labels can be compared without any language file.
 */
import type { CyclePreferences } from "@/domain/cycle"

import { conceptionTrialsStartDate } from "./conceptionTrials"
import { cycleInputFromAnswers } from "./cycleInput"
import { type EditedPreferences, getPreferenceChanges } from "./preferenceChanges"

const t = (key: string) => key
const LESS = "FERTILITY.SETTINGS.CONCEPTION_TRIALS.LESS_THAN"

// `fromValue` counts back from the current time, so without a fixed clock the expected dates would
// move on with each day.
beforeEach(() => jest.useFakeTimers({ now: new Date("2024-12-20T12:00:00Z") }))
afterEach(() => jest.useRealTimers())

const NOW = "2024-12-20T12:00:00.000Z"
const { toValue, fromValue } = conceptionTrialsStartDate

// From 2023-12-31 to the frozen day are eleven full months and some days, yet 12 is expected, so
// the count isn't simply cut down to full months. Twenty days still read as `LESS`.
test.each([
  [null, null],
  ["2024-11-30", LESS],
  ["2024-09-20T12:00:00Z", 3],
  ["2023-12-31", 12],
  ["2023-10-20", "12+"],
])("trying since %s reads as %s", (date, value) => {
  expect(toValue(date, t)).toBe(value)
})

// "12+" goes back exactly twelve months, so a start fourteen months ago doesn't survive a round
// trip. Empty and non-numeric texts give null, while zero and `LESS` give the present moment.
test.each([
  [LESS, NOW],
  ["0", NOW],
  [0, NOW],
  [1, "2024-11-20T12:00:00.000Z"],
  ["12+", "2023-12-20T12:00:00.000Z"],
  [null, null],
  ["", null],
  ["a while", null],
])("%s is kept as %s", (value, date) => {
  expect(fromValue(value, t)).toBe(date)
})

const tracking: CyclePreferences = {
  purpose: "TRACKING",
  mode: "PREDICTION",
  conceptionTrialsStartDate: null,
  initialCycleDuration: 28,
}
const trying: CyclePreferences = {
  ...tracking,
  purpose: "CONCEPTION",
  conceptionTrialsStartDate: "2024-09-20T12:00:00Z",
}

test.each<[string, CyclePreferences, Partial<EditedPreferences>, object]>([
  ["nothing", trying, {}, {}],
  ["the mode", trying, { mode: "MANUAL" }, { mode: "MANUAL" }],
  [
    "no more trying",
    trying,
    { purpose: "TRACKING" },
    { purpose: "TRACKING", conceptionTrialsStartDate: null },
  ],
  [
    "trying",
    tracking,
    { purpose: "CONCEPTION", conceptionTrials: LESS },
    { purpose: "CONCEPTION", conceptionTrialsStartDate: NOW },
  ],
  ["a duration chosen before going back to tracking", tracking, { conceptionTrials: 3 }, {}],
  ["a length", tracking, { initialCycleDuration: 30 }, { initialCycleDuration: 30 }],
])("only what is changed is sent: %s", (_, stored, edits, changes) => {
  // The form begins with the stored values, so each row names just what the user touched.
  const edited = {
    ...stored,
    conceptionTrials: toValue(stored.conceptionTrialsStartDate, t),
    ...edits,
  }
  expect(getPreferenceChanges(edited, stored, t)).toEqual(changes)
})

/**
 * A null keeps the place of an open question, so the answers after it stay at their `STEP` index.
 */
const toAnswers = (...keys: (string | null)[]) =>
  keys.map(key => (key === null ? null : { key, value: key }))

test("the answers of the set-up become preferences", () => {
  const known = toAnswers("TRACKING", null, "7", "30", "PREDICTION", null)
  expect(cycleInputFromAnswers(known, false, t)).toEqual({
    purpose: "TRACKING",
    conceptionTrialsStartDate: null,
    defaultMenstruationDuration: 7,
    initialCycleDuration: 30,
    mode: "PREDICTION",
  })
  // The goal is open, but the forced flag makes it CONCEPTION. "unknown" and "irregular" aren't
  // numbers, hence 5 and 28.
  const unknown = toAnswers(null, "12+", "unknown", "irregular", "MANUAL", null)
  expect(cycleInputFromAnswers(unknown, true, t)).toEqual({
    purpose: "CONCEPTION",
    conceptionTrialsStartDate: "2023-12-20T12:00:00.000Z",
    defaultMenstruationDuration: 5,
    initialCycleDuration: 28,
    mode: "MANUAL",
  })
  expect(cycleInputFromAnswers(toAnswers("TRACKING"), false, t)).toBeUndefined()
})
