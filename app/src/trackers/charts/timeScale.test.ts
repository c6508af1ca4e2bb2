/*
 * Checks how dates become x positions in weeks or months since a start, and how a y range gets its
 * padding. The start is January 31, a day that shorter months lack.
 */
import { getChartScale, getDataOnScale, type ScaleUnit } from "./timeScale"

const BIRTH = "2026-01-31"

test.each<[string, ScaleUnit, number]>([
  [BIRTH, "month", 0],
  // A month ends on the same day, or on the last one of a shorter month.
  ["2026-02-14", "month", 0.5],
  ["2026-02-28", "month", 1],
  ["2026-03-31", "month", 2],
  ["2026-02-07", "week", 1],
  ["2026-01-30", "month", -1],
])("a measure of %s lies at its %s", (date, unit, x) => {
  const latest = { date: "2026-06-01", value: 2 }
  expect(getDataOnScale([{ date, value: 3 }, latest], BIRTH, unit)[0]).toEqual({ x, y: 3 })
})

test("a range leaves room around its points", () => {
  const space = { height: 280, reserved: 90 }
  const scale = (...ys: number[]) =>
    getChartScale(
      ys.map(y => ({ x: 0, y })),
      space,
    ).map(end => Number(end.toFixed(2)))
  // Of 280 points 190 are left for the data, so a span of 10 grows to 10 * 280 / 190 = 14.74,
  // which adds 2.37 at each end.
  expect(scale(60, 70)).toEqual([57.63, 72.37])
  expect(scale(60)).toEqual([59.5, 60.5])
  expect(scale()).toEqual([-1, 1])
  // Zero counts as a value here, and the padding pushes the lower end below it.
  expect(getChartScale([{ x: 0, y: 3 }], { ...space, withZero: true })[0]).toBeLessThan(0)
})
