/*
 * Checks both functions at the weeks where a trimester changes, before the first and past the
 * last; week 13 in "en" completes one third, hence 33.
 */
import { getPregnancyProgress, getPregnancyTrimester } from "./pregnancyProgress"

test.each([
  // weeks, locale, trimester, progress in per cent
  [0, "en", 1, 0],
  [13, "en", 2, 33],
  [27, "fr-CA", 2, 64],
  [28, "en", 3, 67],
  [15, "fr", 1, 31],
  [28, "fr", 2, 64],
  [29, "fr", 3, 67],
  [40, "en", 3, 100],
  [42, "fr", 3, 100],
])("week %i in %s", (weeks, locale, trimester, progress) => {
  expect(getPregnancyTrimester(weeks, locale)).toBe(trimester)
  expect(Math.round(getPregnancyProgress(weeks, locale) * 100)).toBe(progress)
})
