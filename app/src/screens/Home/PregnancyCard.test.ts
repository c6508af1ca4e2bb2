import { formatPregnancy } from "@/domain/pregnancy"
import { bootstrapI18n, i18n } from "@/translations/i18n"

import { getElapsedTimeInfos, getPregnancyModelPicture } from "./PregnancyCard"

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-25T22:30:00") }))
afterEach(() => jest.useRealTimers())

test.each([
  ["2026-06-28", "26 weeks and 3 days"],
  ["2026-07-01", "26 weeks"],
  ["2026-03-23", "40 weeks"],
])("a baby due on %s", (expectedEnd, text) => {
  const pregnancy = formatPregnancy({ id: 1, expectedEnd }, "en")
  expect(getElapsedTimeInfos(pregnancy, i18n.t)).toBe(text)
})

test("there is a picture for the weeks 2 to 40", () => {
  const names = [1, 9, 43].map(week => getPregnancyModelPicture(week).slice(-8))
  expect(names).toEqual(["S02.webp", "S09.webp", "S40.webp"])
})
