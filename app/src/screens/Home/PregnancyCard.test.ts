/*
 * Checks how the pregnancy card words the elapsed time and which picture it picks, with English
 * texts loaded first.
 */
import { getPregnancyAge, getPregnancyStart } from "@/domain/pregnancy"
import { bootstrapI18n, i18n } from "@/translations/i18n"

import { getElapsedTimeInfos, getPregnancyModelPicture } from "./PregnancyCard"

beforeAll(() => bootstrapI18n("en"))

// Counted from 2026-03-25, 95 days are left in the first row: 280 - 95 = 185, or 26 weeks and 3
// days. The last date is two days past, yet the age stays at 40 weeks.
test.each([
  ["2026-06-28", "26 weeks and 3 days"],
  ["2026-07-01", "26 weeks"],
  ["2026-03-23", "40 weeks"],
])("a baby due on %s", (expectedEnd, text) => {
  const start = getPregnancyStart({ expectedEnd, locale: "en" })
  const age = getPregnancyAge({ start, expectedEnd }, "2026-03-25")
  expect(getElapsedTimeInfos(age, i18n.t)).toBe(text)
})

test("there is a picture for the weeks 2 to 40", () => {
  const names = [1, 9, 43].map(week => getPregnancyModelPicture(week).slice(-8))
  expect(names).toEqual(["S02.webp", "S09.webp", "S40.webp"])
})
