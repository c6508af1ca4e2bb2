/*
 * Checks how a press on a day changes the marked periods, and which stored cycles have to be
 * replaced afterwards. Runs such as "10-14" are turned into marks by the code under test, so that
 * inputs and expected results share one shorthand. The clock stands at 20 March, which decides
 * both what is predicted and which presses lie in the future.
 */
import {
  getInitialMarkedDates,
  type MarkError,
  type MarkedDates,
  markedToCycles,
  updateMultiMarkedDates,
} from "./markedDates"
import { getReplacement } from "./useCycleMarks"

beforeEach(() => jest.useFakeTimers({ now: new Date("2024-03-20T12:00:00") }))
afterEach(() => jest.useRealTimers())

const toDay = (day: number) => `2024-03-${String(day).padStart(2, "0")}`

/** "10-14": the days of March from the 10th to the 14th. */
const toMarks = (...runs: string[]): MarkedDates =>
  Object.assign(
    {},
    ...runs.map(run => {
      const [from, to] = run.split("-").map(Number)
      return getInitialMarkedDates({
        startDate: toDay(from),
        menstruationDurationInDay: to - from + 1,
      })
    }),
  )

// The two rows with a press on 4 stand on either side of the limit: the first period would then
// end before the 5th, which is 9 days from the 14th and refused, but 10 from the 15th and allowed.
// A press on 10 in 10-14 leaves a length of 0, so the period vanishes.
test.each<[string[], number, string[] | MarkError]>([
  [[], 10, ["10-14"]],
  [[], 19, ["19-23"]],
  [["10-14"], 15, ["10-15"]],
  [["10-14"], 9, ["9-14"]],
  [["10-14"], 13, ["10-12"]],
  [["10-14"], 10, []],
  [["10-14"], 18, "closeToOtherMenstruations"],
  [["1-3", "14-16"], 4, "closeToOtherMenstruations"],
  [["1-3", "15-16"], 4, ["1-4", "15-16"]],
  [["1-2", "4-6"], 3, ["1-6"]],
  [[], 21, "invalidStartDate"],
  [["16-20"], 21, "invalidNewDate"],
])("with %j marked, a press on %i gives %j", (marked, press, outcome) => {
  const onError = jest.fn()
  const result = updateMultiMarkedDates({
    pressedDate: toDay(press),
    meanCycleDuration: 5,
    markedDates: toMarks(...marked),
    onError,
  })
  if (typeof outcome === "string") {
    expect(result).toBeUndefined()
    expect(onError).toHaveBeenCalledWith(outcome)
  } else expect(result).toEqual(toMarks(...outcome))
})

test("the days to come of a period are expected ones, and count as its length", () => {
  // Of the second run the 19th and 20th have come, while the 21st to the 23rd lie ahead.
  const marks = toMarks("1-4", "19-23")
  expect([marks[toDay(20)], marks[toDay(21)]]).toEqual([
    { mark: "selected" },
    { mark: "predicted" },
  ])
  expect(markedToCycles(marks)).toEqual([
    { startDate: toDay(1), menstruationDurationInDay: 4 },
    { startDate: toDay(19), menstruationDurationInDay: 5 },
  ])
})

test("only the periods that were changed are replaced", () => {
  const stored = new Map([
    [1, toMarks("1-4")],
    [2, toMarks("16-20")],
  ])
  const replace = (...runs: string[]) => getReplacement({ stored, markedDates: toMarks(...runs) })
  expect(replace("1-4", "16-20")).toEqual({ newCycles: [], oldCycles: [] })
  // Periods are compared by start and length together, so one more day makes a new period and
  // gives up the stored one.
  expect(replace("1-5", "16-20")).toEqual({
    newCycles: [{ startDate: toDay(1), menstruationDurationInDay: 5 }],
    oldCycles: ["1"],
  })
  expect(replace("16-20")).toEqual({ newCycles: [], oldCycles: ["1"] })
})
