/*
 * Checks which measures become points and where the marks lie, with dates and lengths at the edges
 * of a cycle.
 */
import { getMarks, getPoints } from "./chartData"

const measure = (id: number, date: string, temperature: number) => ({
  id,
  appUserId: 1,
  date,
  temperature,
})

// The measures of March 2 and 31 fall just outside and are dropped, while the two on the bounds
// stay, at days 0 and 27. In Fahrenheit, 36.55 × 1.8 + 32 = 97.79; toFixed keeps rounding
// remainders out of the comparison.
test("a cycle's measures are drawn from its first day to its last one, in the user's unit", () => {
  const measures = [
    measure(1, "2024-03-02", 36.4),
    measure(2, "2024-03-03", 36.55),
    measure(3, "2024-03-30", 37),
    measure(4, "2024-03-31", 36.6),
  ]
  const cycle = { start: "2024-03-03", end: "2024-03-30" }
  expect(getPoints(measures, cycle, false)).toEqual([
    { id: 2, x: 0, y: 36.55 },
    { id: 3, x: 27, y: 37 },
  ])
  expect(getPoints(measures, cycle, true).map(({ y }) => y.toFixed(2))).toEqual(["97.79", "98.60"])
})

// With 17 days ovulation is on day 2 and the fertile range is cut off at 0. Without fertility only
// the period is left.
test("the marks lie where the calendar and the history have them", () => {
  expect(getMarks(28, 5, true)).toEqual({ period: [0, 5], fertile: [9, 15], ovulation: [13, 14] })
  expect(getMarks(17, 4, true)).toEqual({ period: [0, 4], fertile: [0, 4], ovulation: [2, 3] })
  const hidden = { period: [0, 5], fertile: undefined, ovulation: undefined }
  expect(getMarks(28, 5, false)).toEqual(hidden)
})
