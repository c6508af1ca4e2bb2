/*
 * Checks that the bounds for due days, periods and pregnancy starts all lead to the same range of
 * due days, and which due day is proposed after a known period.
 */
import { addUnit, getDayText } from "./dates"
import {
  computeEndPregnancyFromPeriod,
  computeEndPregnancyFromPregnancyStart,
  getMaximumDueDate,
  getMaximumPeriodDate,
  getMaximumPregnancyStartDate,
  getMinimumDueDate,
  getMinimumPeriodDate,
  getMinimumPregnancyStartDate,
  getProposedDueDay,
} from "./dueDates"

test.each([
  ["fr", 273],
  ["en", 266],
])("in %s every kind of day leads to due days from 6 days ago to %d days ahead", (locale, last) => {
  const inDays = (days: number) => getDayText(addUnit(getDayText(), days, "days"))
  const window = [inDays(-6), inDays(last)]
  expect([getMinimumDueDate(), getMaximumDueDate({ locale })]).toEqual(window)
  // The latest period, 14 days ago, reaches the same last due day only because a pregnancy counted
  // from the period is 14 days longer than one counted from its start.
  const fromPeriod = [getMinimumPeriodDate({ locale }), getMaximumPeriodDate()]
  const fromStart = [getMinimumPregnancyStartDate({ locale }), getMaximumPregnancyStartDate()]
  expect(
    fromPeriod.map(referenceDate => computeEndPregnancyFromPeriod({ referenceDate, locale })),
  ).toEqual(window)
  expect(
    fromStart.map(referenceDate =>
      computeEndPregnancyFromPregnancyStart({ referenceDate, locale }),
    ),
  ).toEqual(window)
})

// With 280 days from the period, 5 April would give 2027-01-10; the cap of 266 days from today
// makes it 2027-01-01.
test.each([
  ["2026-03-01", "2026-12-06"],
  // Too short ago for a pregnancy: the latest due day.
  ["2026-04-05", "2027-01-01"],
  ["2025-06-01", undefined],
  [undefined, undefined],
])("after a period on %s the due day %s is proposed", (lastPeriod, dueDay) => {
  jest.useFakeTimers({ now: new Date("2026-04-10T12:00") })
  expect(getProposedDueDay({ lastPeriod, locale: "en" })).toBe(dueDay)
  jest.useRealTimers()
})
