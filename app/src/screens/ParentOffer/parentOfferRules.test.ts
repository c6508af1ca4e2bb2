/*
 * Checks access, step and progress together, by passing the result of getParentOfferAccess on to
 * the other two rules.
 */
import { addUnit, getDayText } from "@/domain/dates"
import { formatPregnancy } from "@/domain/pregnancy"

import { getParentOfferAccess, getParentOfferStep, getProgression } from "./parentOfferRules"

/**
 * Counts back from today, so the ages hold on whichever day the tests run. The age doubles as the
 * id.
 */
const born = (days: number) => ({
  id: days,
  firstName: "Léa",
  sex: "f" as const,
  birthDay: getDayText(addUnit(new Date(), -days, "days")),
})

/**
 * Works back from a term of 40 weeks: week 28 means a due day 12 weeks ahead.
 */
const pregnantSince = (weeks: number) =>
  formatPregnancy(
    { id: 1, expectedEnd: getDayText(addUnit(new Date(), 40 - weeks, "weeks")) },
    "en",
  )

// The sibling of 400 days comes first in the list and must be passed over. The bar grows to 10
// over 31 days: day 7 gives 2.26, rounded to 2, and day 8 gives 2.58, rounded to 3.
test.each([
  // age of the child in days; access, step, progress of parenthood
  [0, true, 2, 0],
  [7, true, 2, 2],
  [8, true, 3, 3],
  [31, true, 3, 10],
  [60, true, 3, 10],
  [95, false, 1, 0],
])("a child of %i days", (days, hasAccess, step, parentProgress) => {
  const access = getParentOfferAccess({}, [born(400), born(days)], "en")
  expect(access.hasAccess).toBe(hasAccess)
  expect(getParentOfferStep(access)).toBe(step)
  expect(getProgression(access, "en")).toEqual({ pregnancyProgress: 100, parentProgress })
})

// Weeks 27 and 28 lie on either side of the start of the last trimester.
test.each([
  [27, false, 64],
  [28, true, 67],
])("a pregnancy in week %i", (weeks, hasAccess, pregnancyProgress) => {
  const access = getParentOfferAccess(pregnantSince(weeks), [], "en")
  expect(access.hasAccess).toBe(hasAccess)
  expect(getParentOfferStep(access)).toBe(1)
  expect(getProgression(access, "en")).toEqual({ pregnancyProgress, parentProgress: 0 })
})

// The child of 5 days alone would fill the bar by 2, but a current pregnancy keeps it at 0.
test("the step follows the child, the bars follow the pregnancy", () => {
  const access = getParentOfferAccess(pregnantSince(10), [born(5)], "en")
  expect(getParentOfferStep(access)).toBe(2)
  expect(getProgression(access, "en").parentProgress).toBe(0)
})
