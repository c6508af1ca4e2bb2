/*
 * Checks the pure helpers behind the pregnancy screens: the range of weeks and the page that opens
 * first, the fallback from animal to fruit, and the due day in a payload. No component is
 * rendered.
 */
import { COMPARISON } from "@/store/slices/pregnancyWeekComparison"

import { getDueDayChange } from "./pregnancyMutations"
import { getPregnancyWeekComparisonToDisplay } from "./weekComparison"
import { getStartTab, getWeeks } from "./weekTabs"

const { ANIMAL, FRUIT } = COMPARISON

test.each([
  ["fr", 2, 41],
  ["en", 2, 40],
])("in %s the pages go from week %i to %i", (locale, first, last) => {
  const weeks = getWeeks(locale)
  expect([weeks.at(0), weeks.at(-1), weeks.length]).toEqual([first, last, last - first + 1])
})

// A current week of 0 counts as none and opens the first page. Weeks outside the pages are
// clamped: 45 becomes 40, and a request for 1 becomes 2.
test.each([
  // current, asked for, opened
  [undefined, undefined, 2],
  [0, undefined, 2],
  [24, undefined, 24],
  [45, undefined, 40],
  [24, 12, 12],
  [24, 1, 2],
  [24, 42, 40],
])("in week %s, asked for %s, it opens on week %i", (currentWeek, targetWeek, opened) => {
  const tab = getStartTab({ currentWeek, targetWeek, locale: "en" })
  // The tab is an index, not a week: week 24 is tab 22, as the pages start at 2. Looking it up in
  // `getWeeks` proves that both functions count from the same first week.
  expect(getWeeks("en")[tab]).toBe(opened)
})

test("no animal is small enough for the first weeks", () => {
  const shown = [undefined, 4, 5].map(amenorrheaWeeks =>
    getPregnancyWeekComparisonToDisplay({ amenorrheaWeeks, comparison: ANIMAL }),
  )
  expect(shown).toEqual([FRUIT, FRUIT, ANIMAL])
})

test("only a due day that changes is sent, as midnight in UTC", () => {
  const known = { expectedEnd: "2027-04-11" }
  expect(getDueDayChange("2027-04-11", known)).toEqual({})
  expect(getDueDayChange("2027-04-12", known)).toEqual({ expectedEnd: "2027-04-12T00:00:00.000Z" })
  expect(getDueDayChange("2027-04-11")).toEqual({ expectedEnd: "2027-04-11T00:00:00.000Z" })
})
