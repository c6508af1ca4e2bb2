/*
 * Checks how a due day turns into a start, weeks, months and trimester bounds, and when a family
 * counts as being after a loss. One due day runs through the first tables, so their rows can be
 * compared with each other. Reference days are passed in wherever the function takes one, which
 * keeps the results independent of the day the tests run.
 */
import { getDayText, localDate } from "./dates"
import {
  formatNullablePregnancy,
  formatPregnancy,
  getAmenorrheaDaysFromEnd,
  getAmenorrheaWeeksFromEnd,
  getAmenorrheaWeeksFromStart,
  getPregnancyAge,
  getPregnancyAmenorrheaWeeksDuration,
  getPregnancyCurrentMonth,
  getPregnancyStart,
  getPregnancyTrimesterBounds,
} from "./pregnancy"
import { isAfterLoss } from "./user"

const expectedEnd = "2025-10-15"

// The due day less 39 weeks is 15 January, less 38 weeks 22 January. A missing or unknown locale
// gets the 41 weeks of France but the 13-week bound of the other locales.
test.each([
  ["fr", 41, 16, "2025-01-15"],
  ["fr-CA", 40, 13, "2025-01-22"],
  ["en", 40, 13, "2025-01-22"],
  [undefined, 41, 13, "2025-01-15"],
  ["xx", 41, 13, "2025-01-15"],
])(
  "locale %s counts %i weeks, the first trimester up to week %i",
  (locale, weeks, bound, start) => {
    expect(getPregnancyAmenorrheaWeeksDuration(locale)).toBe(weeks)
    expect(getPregnancyTrimesterBounds(locale)[1].max).toBe(bound)
    expect(getPregnancyStart({ expectedEnd, locale })).toBe(start)
    expect(getAmenorrheaWeeksFromEnd({ expectedEnd, locale, refDay: expectedEnd })).toBe(weeks)
  },
)

// Part weeks are dropped towards zero: 10 days before the start is -1 week, plus 2 gives 1, while
// 3 days before and 6 days after both give 2.
test.each([
  ["2025-01-05", 1],
  ["2025-01-12", 2],
  ["2025-01-15", 2],
  ["2025-01-21", 2],
  ["2025-01-22", 3],
  // The clocks change between the start and these days.
  ["2025-04-01", 12],
  ["2025-04-02", 13],
])("on %s a pregnancy begun on 15 January is in week %i", (refDay, weeks) => {
  expect(getAmenorrheaWeeksFromStart({ start: "2025-01-15", refDay })).toBe(weeks)
})

test("days count from the amenorrhea's start", () => {
  // The amenorrhea starts 41 weeks before the due day, on 1 January, and 1 April is 90 days later.
  expect(getAmenorrheaDaysFromEnd({ expectedEnd, locale: "fr", refDay: "2025-04-01" })).toBe(90)
})

// A month is complete on the 15th. By 15 December 11 months have passed, which would make 12, so
// the upper limit holds the result at 9.
test.each([
  ["2025-01-01", 1],
  ["2025-02-14", 1],
  ["2025-02-15", 2],
  ["2025-09-15", 9],
  ["2025-12-15", 9],
])("on %s the month is %i", (refDay, month) => {
  expect(getPregnancyCurrentMonth({ start: "2025-01-15", refDay })).toBe(month)
})

test.each(["2025-10-14T22:00:00.000Z", "2025-10-15T00:00:00.000Z"])(
  "a due day sent as the midnight %s stays on its day",
  sent => {
    const pregnancy = formatPregnancy({ id: 1, expectedEnd: sent }, "fr")
    // Only the fields that don't depend on today are compared; the weeks and months would change
    // with the date of the run.
    expect(pregnancy).toMatchObject({ id: 1, expectedEnd, start: "2025-01-15" })
  },
)

test("no pregnancy stays none", () => {
  expect(formatNullablePregnancy({}, "fr")).toEqual({})
  expect(formatNullablePregnancy(null, "fr")).toBeUndefined()
})

// The due day is 273 days after this start. On day 280 the weeks still count on, and the day
// before the start has no extra days.
test.each([
  // days since the start, weeks, days beside them
  [-1, 2, 0],
  [167, 25, 6],
  [168, 26, 0],
  [171, 26, 3],
  [280, 42, 0],
])("%i days after its start a pregnancy is %i weeks and %i days old", (days, weeks, extraDays) => {
  const start = "2026-01-10"
  const day = getDayText(localDate(start).add(days, "days"))
  const expectedEnd = "2026-10-10"
  expect(getPregnancyAge({ start, expectedEnd }, day)).toEqual({
    amenorrheaWeeks: weeks,
    extraDays,
  })
})

const LOSS = { id: 1, expectedEnd: "2026-03-01", endDate: "2025-09-10", interrupted: true }
const BIRTH = { id: 2, expectedEnd: "2026-11-01", endDate: "2026-11-04", born: true }
const CURRENT = { id: 3, expectedEnd: "2027-08-01", active: true }

// The latest end decides, not the place in the list; a current pregnancy outweighs any loss.
test.each([
  ["a loss", [LOSS], true],
  ["a birth after it", [LOSS, BIRTH], false],
  ["a loss after a birth", [BIRTH, { ...LOSS, endDate: "2027-01-05" }], true],
  ["a new pregnancy", [CURRENT, LOSS], false],
  ["nothing", [], false],
])("after %s", (_, pregnancies, expected) => {
  // The arrow keeps the list index that `map` passes from arriving as the locale.
  const known = pregnancies.map(pregnancy => formatPregnancy(pregnancy))
  expect(
    isAfterLoss({ pregnancy: known.find(({ id }) => id === 3) ?? {}, pregnancies: known }),
  ).toBe(expected)
})
