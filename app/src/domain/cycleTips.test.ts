/*
 * Checks which tip a cycle shows on a given day and which ones came before it.
 */
import { addDays } from "./calendarDays"
import { getFertitipsQuery } from "./cycleTips"

const START = "2024-03-01"

test.each([
  [3, 30, 10, ["3.2", "3.1", "2.5", "2.4", "2.3", "2.2"]],
  [3, 28, 10, ["3.3", "3.1", "2.5", "2.4"]],
  [3, 28, 0, ["3.1", "2.5"]],
  [3, 28, 7, ["3.1"]],
  [3, 28, 8, ["3.3"]],
  // A late period brings no further tip.
  [3, 28, 30, ["3.5", "3.4", "3.3", "3.1", "2.5"]],
  [3, 30, 50, ["3.5"]],
  [1, 28, 10, ["1.3", "1.1", "1.1", "1.1"]],
])("cycle %s of %s days has on day %s the tips %s", (cycleNumber, cycleDurationDay, day, tips) => {
  const today = addDays(START, day)
  // The index in the row serves as `offset`, so each row goes back in time: day 10 of 30 gives
  // 3.2, then 3.1, then 2.5 from the cycle before.
  const found = tips.map((_, offset) => {
    const cycle = { cycleNumber, currentCycleStartDate: START, cycleDurationDay, offset }
    const { cn, cp } = getFertitipsQuery(cycle, today)
    return `${cn}.${cp}`
  })
  expect(found).toEqual(tips)
})
