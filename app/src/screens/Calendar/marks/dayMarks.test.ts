/*
 * Checks the marks on a calendar's days against fixed dates: ages, weeks of pregnancy, pictograms,
 * and suggestion periods with their lanes and cuts. The suggestion tests build their days in April
 * 2024, which begins on a Monday, so weeks that start on Monday end on the 7th, 14th and 21st.
 */
import { CARE_ITEMS } from "../items/itemKinds"
import { getAgeLabels, getDayPictograms, getPregnancyWeeks, joinMarks } from "./dayMarks"
import { getSuggestionPeriods } from "./suggestionPeriods"

const MONDAY = 1

test("a child's months and years stand on their days, within the bounds", () => {
  const bounds = { start: "2020-01-01", end: "2022-12-31" }
  // A birth on the 31st moves to the last day of shorter months, such as 2020-02-29. Months 1 to 4
  // fall in 2019, before the bounds, so the first label is 5; the fourth birthday lies after them.
  const labels = getAgeLabels("2019-08-31", bounds, unit => unit)
  expect([...labels]).toEqual([
    ["2020-01-31", { value: 5, unit: " MONTH" }],
    ["2020-02-29", { value: 6, unit: " MONTH" }],
    ["2020-03-31", { value: 7, unit: " MONTH" }],
    ["2020-04-30", { value: 8, unit: " MONTH" }],
    ["2020-05-31", { value: 9, unit: " MONTH" }],
    ["2020-06-30", { value: 10, unit: " MONTH" }],
    ["2020-07-31", { value: 11, unit: " MONTH" }],
    ["2020-08-31", { value: 1, unit: " YEAR" }],
    ["2021-08-31", { value: 2, unit: " YEAR" }],
    ["2022-08-31", { value: 3, unit: " YEAR" }],
  ])
})

test.each([
  ["fr", 40, "2024-09-30", 41],
  ["en", 39, "2024-09-23", 40],
  ["fr-CA", 39, "2024-09-23", 40],
])("a pregnancy in %s has %i marked weeks", (locale, count, lastDay, lastWeek) => {
  const bounds = { start: "2020-01-01", end: "2026-12-31" }
  // The first week is labelled 2. In the French case the 40th mark stands 39 × 7 = 273 days after
  // the start, on 2024-09-30, and is labelled 41.
  const weeks = [...getPregnancyWeeks("2024-01-01", locale, bounds)]
  expect(weeks).toHaveLength(count)
  expect(weeks[0]).toEqual(["2024-01-01", 2])
  expect(weeks.at(-1)).toEqual([lastDay, lastWeek])
})

test("a day has one pictogram for each kind of thing, the trackers' last", () => {
  const day = "2024-05-02"
  const item = (symptom: string, date = day) => ({ date, symptom })
  // The day's four items give three pictograms, as two of them share a group, and an appointment
  // day listed twice gives one.
  const pictograms = getDayPictograms({
    kind: CARE_ITEMS,
    items: [
      item("Massage"),
      item("fever"),
      item("vomiting"),
      item("bath"),
      item("bath", "2024-05-03"),
    ],
    appointmentDays: [day, day],
    trackerDays: [{ picto: "BabyBottle", days: [day] }],
  })
  expect(joinMarks({ pictograms })).toEqual({
    [day]: { pictograms: ["Calendar", "Shampoo", "Target", "List", "BabyBottle"] },
    "2024-05-03": { pictograms: ["Shampoo"] },
  })
})

const day = (dayOfMonth: number) => `2024-04-${String(dayOfMonth).padStart(2, "0")}`
const suggest = (title: string, start: number, end: number) => ({
  title,
  start: day(start),
  end: day(end),
})
const MONTH = { start: day(1), end: day(30) }

test.each([
  ["that follow each other share a lane", suggest("C", 6, 9), 0],
  ["that share a day don't", suggest("C", 5, 9), 2],
])("suggestions %s", (_, third, lane) => {
  // C comes first in the list although it starts last, so the lanes also depend on the sorting. A
  // ends on the 5th: a C from the 6th fits behind it in lane 0, while a C from the 5th meets both
  // A and B and opens lane 2.
  const suggestions = [third, suggest("B", 3, 8), suggest("A", 1, 5)]
  const periods = getSuggestionPeriods({ suggestions, bounds: MONTH })
  expect(periods.get(day(5))).toEqual([{ label: "A", duration: 5, position: 0 }])
  expect(periods.get(day(8))).toEqual([{ label: "B", duration: 6, position: 1 }])
  expect(periods.get(day(9))).toMatchObject([{ label: "C", position: lane }])
})

test("a suggestion ends with the bounds and is cut where a week begins", () => {
  const periods = getSuggestionPeriods({
    suggestions: [suggest("Scan", 2, 16), suggest("Later", 21, 25)],
    bounds: { start: day(10), end: day(20) },
    firstWeekDay: MONDAY,
  })
  // Scan is clipped to the 10th to 16th and cut after Sunday the 14th, into 5 and 2 days. Later
  // starts after the bounds and is dropped.
  expect([...periods]).toEqual([
    [day(14), [{ label: "Scan", duration: 5, position: 0 }]],
    [day(16), [{ label: "Scan", duration: 2, position: 0 }]],
  ])
})
