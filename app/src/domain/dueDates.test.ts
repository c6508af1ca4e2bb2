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
} from "./dueDates"

test.each([
  ["fr", 273],
  ["en", 266],
])("in %s every kind of day leads to due days from 6 days ago to %d days ahead", (locale, last) => {
  const inDays = (days: number) => getDayText(addUnit(getDayText(), days, "days"))
  const window = [inDays(-6), inDays(last)]
  expect([getMinimumDueDate(), getMaximumDueDate({ locale })]).toEqual(window)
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
