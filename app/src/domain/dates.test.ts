/*
 * Checks ages, differences, week starts and date texts. The expected local times need a device
 * zone that is two hours ahead of UTC in summer, as Paris is.
 */
import { setDateLocale } from "./dateLocales"
import {
  addUnit,
  getBirthInformation,
  getDaysSinceDate,
  getDayText,
  getDiff,
  getLocallyFormattedDate,
  installDateText,
  localDate,
} from "./dates"

// In the second row one year leads to 2025-01-31 and one month to 2025-02-28, the last day there
// is, which leaves one day. A birth still to come gives negative parts.
test.each([
  ["2023-03-15", "2025-06-20", [2, 3, 5, 27, 828]],
  ["2024-01-31", "2025-03-01", [1, 1, 1, 13, 395]],
  ["2025-06-20", "2025-04-10", [0, -2, -10, -2, -71]],
  [undefined, "2025-03-01", [0, 0, 0, 0, 0]],
])("a child born %s is on %s %j old", (birthDay, day, expected) => {
  const { years, months, days, totalMonths, totalDays } = getBirthInformation(birthDay, day)
  expect([years, months, days, totalMonths, totalDays]).toEqual(expected)
})

test("differences of days don't feel the change to summer time", () => {
  // Both days are read in UTC, so the day that has 23 hours in Paris still counts 24.
  expect(getDiff("2025-03-31", "2025-03-30", "hours")).toBe(24)
  expect(getDiff("2025-02-01", "2025-01-01", "weeks", true)).toBeCloseTo(31 / 7)
  expect(getDayText(addUnit("2025-01-31", 1, "month"))).toBe("2025-02-28")
})

test("days since a day text count from midnight in UTC", () => {
  jest.useFakeTimers({ now: new Date("2025-07-10T23:30:00Z") })
  // Nine days and 23.5 hours have passed since 1 July 00:00 UTC, though a clock in Paris already
  // shows 11 July.
  expect(getDaysSinceDate("2025-07-01")).toBe(9)
  jest.useRealTimers()
})

test("a date is written in the asked language, by the local or the UTC clock", () => {
  const date = new Date("2025-07-31T22:30:00Z")
  const resultFormat = "dddd D MMMM HH:mm"
  expect(getLocallyFormattedDate({ date, resultFormat })).toBe("vendredi 1 août 00:30")
  expect(
    getLocallyFormattedDate({ date, resultFormat, isUtcActive: false, localPreset: "en-US" }),
  ).toBe("Thursday 31 July 22:30")
})

test("every language begins its weeks on Monday", () => {
  // "fr" comes last, which puts the default language back for later tests.
  for (const locale of ["en-US", "pt-PT", "no", "fr"] as const) {
    setDateLocale(locale)
    expect(getDayText(localDate("2025-06-22").startOf("week"))).toBe("2025-06-16")
  }
})

test("a zone alone turns the engine's English date text into one that can be read back", () => {
  const date = new Date("2025-01-01T23:05:07Z")
  // Taken before `installDateText` replaces the method, so it is the engine's own text.
  const engineText = date.toLocaleString("en-US", { timeZone: "Europe/Paris", hour12: false })
  installDateText()
  const inParis = (options = {}) =>
    date.toLocaleString("en-US", { timeZone: "Europe/Paris", ...options })
  expect(inParis()).toBe("2025-01-02 00:05:07")
  expect(inParis({ hour12: false })).toBe(engineText)
  expect(date.toLocaleString("en-GB", { timeZone: "Europe/Paris" })).toBe("02/01/2025, 00:05:07")
})
