/*
 * Checks how one progress is shared among several bars and how their filling is timed.
 */
import { planFilling, splitProgress } from "./progressSegments"

// With three bars, 34 % fills the first and leaves 0.67 of 33.3 points, 2 %, for the second.
test.each([
  [50, 3, [100, 50, 0]],
  [33, 3, [99, 0, 0]],
  [34, 3, [100, 2, 0]],
  [120, 2, [100, 100]],
])("%i %% over %i bars", (progress, count, shown) => {
  expect(splitProgress(progress, count).map(Math.round)).toEqual(shown)
})

test("the bars fill one after the other at one speed", () => {
  expect(planFilling([100, 50, 0], { duration: 300, delay: 20 })).toEqual([
    { delay: 20, duration: 100 },
    { delay: 120, duration: 50 },
    { delay: 170, duration: 0 },
  ])
})
