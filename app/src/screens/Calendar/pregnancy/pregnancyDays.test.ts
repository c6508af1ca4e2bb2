/*
 * Checks the day count of a pregnancy and the split of the remaining days into weeks and days.
 */
import { getPregnancyDays, getRemainingTime } from "./pregnancyDays"

// Both end days belong to the pregnancy; the days just outside give undefined.
test.each([
  ["2023-12-31", undefined],
  ["2024-01-01", 0],
  ["2024-01-11", 10],
  ["2024-09-30", 273],
  ["2024-10-01", undefined],
])("%s is day %s of a pregnancy", (day, expected) => {
  expect(getPregnancyDays({ day, start: "2024-01-01", expectedEnd: "2024-09-30" })).toBe(expected)
})

test.each([
  [23, 3, 2, undefined],
  [21, 3, 0, "weeksOnly"],
  [5, 0, 5, "daysOnly"],
  [0, 0, 0, "today"],
  [-9, 1, 2, undefined],
])("%i days left are %i weeks and %i days", (remainingDays, weeks, days, context) => {
  expect(getRemainingTime({ remainingDays })).toEqual({ weeks, days, context })
})
