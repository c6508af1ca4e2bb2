/*
 * Tests the data and the arithmetic behind the growth chart without rendering it. The stored
 * tables are compared with published values, then the sampling of curves, the length and unit of
 * the age axis, the rounding of the y axis and the imperial units are each checked on worked
 * cases.
 */
import { getOMSReferenceData, type OMSReferenceTable, orderedOMSCurve } from "./growthReference"
import { getAgeScale, getChartUnit, getMaximumMonths, getRoundDomain } from "./growthScale"

const readTable = (name: string): OMSReferenceTable => require(`./reference/${name}.json`)

/** The published tables by month of age, whose values have one decimal. */
const PUBLISHED: Record<string, Record<number, string>> = {
  "weight-boys": {
    0: "2.1 2.5 2.9 3.3 3.9 4.4 5.0",
    12: "6.9 7.7 8.6 9.6 10.8 12.0 13.3",
    60: "12.4 14.1 16.0 18.3 21.0 24.2 27.9",
  },
  "weight-girls": {
    0: "2.0 2.4 2.8 3.2 3.7 4.2 4.8",
    12: "6.3 7.0 7.9 8.9 10.1 11.5 13.1",
    60: "12.1 13.7 15.8 18.2 21.2 24.9 29.5",
  },
  "height-boys": {
    0: "44.2 46.1 48.0 49.9 51.8 53.7 55.6",
    12: "68.6 71.0 73.4 75.7 78.1 80.5 82.9",
    60: "96.1 100.7 105.3 110.0 114.6 119.2 123.9",
  },
  "height-girls": {
    0: "43.6 45.4 47.3 49.1 51.0 52.9 54.7",
    12: "66.3 68.9 71.4 74.0 76.6 79.2 81.7",
    60: "95.2 99.9 104.7 109.4 114.2 118.9 123.7",
  },
  "cranial-boys": { 0: "30.7 31.9 33.2 34.5 35.7 37.0 38.3" },
  "cranial-girls": { 0: "30.3 31.5 32.7 33.9 35.1 36.2 37.4" },
}

// Tables are indexed by day, so a month is turned into days at 30.4375 each: 12 months are 365.25,
// read at day 365, and 60 months are 1826.25, read at day 1826.
test.each(Object.keys(PUBLISHED))("the curves of %s agree with the published ones", name => {
  const table = readTable(name)
  for (const [month, values] of Object.entries(PUBLISHED[name])) {
    const day = Math.round(Number(month) * 30.4375)
    expect(orderedOMSCurve.map(curve => table[curve][day].toFixed(1)).join(" ")).toBe(values)
  }
  // Seven curves with one length between them: the last day that can be read is 1827.
  expect(new Set(orderedOMSCurve.map(curve => table[curve].length))).toEqual(new Set([1828]))
})

// In this table each value is its own day, so the y of a sample tells which day was read.
test("the curves are read at the ends and in the middle of weeks and calendar months", () => {
  const days = Array.from({ length: 1828 }, (_, day) => day)
  const table = Object.fromEntries(orderedOMSCurve.map(curve => [curve, days]))
  const read = (...options: [start: string, count: number, unit: "week" | "month"]) =>
    getOMSReferenceData(table as OMSReferenceTable, ...options).SD0.map(({ x, y }) => [x, y])
  // A month after 31 January is 28 February, day 28, and two months after is 31 March, day 59. The
  // middle of the second is 28 + round(31 / 2) = 44.
  expect(read("2026-01-31", 2, "month")).toEqual([
    [0, 0],
    [0.5, 14],
    [1, 28],
    [1.5, 44],
    [2, 59],
  ])
  // Clocks in Europe change within these weeks, yet each must remain 7 days long. Its middle is
  // round(3.5) = 4 days in.
  expect(read("2026-03-28", 2, "week")).toEqual([
    [0, 0],
    [4 / 7, 4],
    [1, 7],
    [1 + 4 / 7, 11],
    [2, 14],
  ])
  // The oldest child that a chart can show, over two leap days.
  expect(read("2020-01-31", 60, "month").at(-1)).toEqual([60, 1827])
})

test.each([
  ["2026-03-25", 3, "week", 15],
  ["2025-11-20", 6, "week", 30],
  ["2025-10-10", 7, "month", 7],
  ["2021-04-10", 60, "month", 60],
])("the axis of a child born on %s", (birthDay, months, unit, span) => {
  // Ages depend on today, so the clock is fixed. A newborn's 1 month is raised to 3, shown as 15
  // weeks; about five and a half months become 6 + 1 = 7; nearly 60 would become 61 and is held at
  // 60.
  jest.useFakeTimers({ now: new Date("2026-03-25T15:00:00") })
  expect(getMaximumMonths(birthDay)).toBe(months)
  expect(getAgeScale(months)).toEqual({ unit, span })
  jest.useRealTimers()
})

test.each([
  [2.1, 10.9, [0, 12]],
  [2, 8.9, [0, 12]],
  [1.48, 2.13, [1.2, 2.4]],
  [1.1, 1.3, [1, 1.4]],
  [4, 4, [4, 4]],
])("an axis around %s to %s begins and ends on round values", (low, high, domain) => {
  expect(getRoundDomain(low, high)).toEqual(domain)
})

test.each([
  ["weight", 3.45, "lbs", 7.61],
  ["height", 65.5, "ft", 2.15],
  ["cranial", 34, "in", 13.39],
] as const)("%s in imperial units", (chart, value, label, converted) => {
  // Head circumference is converted to feet first and then multiplied by 12: 34 cm are about 1.115
  // ft, or 13.39 in.
  const unit = getChartUnit(chart, true)
  expect(unit.label).toBe(label)
  expect(unit.convert(value)).toBeCloseTo(converted, 2)
})
