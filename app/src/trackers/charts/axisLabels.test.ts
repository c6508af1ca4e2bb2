/*
 * Checks how labels are spaced over a range, and when an x axis labels every step or thins them
 * out.
 */
import type { Range } from "@/domain/numbers"
import { axisLabels, visibleTicks } from "./axisLabels"

// From 0 to 14 the stride is 3, and 14 is added because it lies more than half a stride past 12.
// From 0 to 13 the end is too near.
test.each<[number, number, number, number, number[]]>([
  [0, 10, 5, 1, [0, 2, 4, 6, 8, 10]],
  [0, 13, 5, 1, [0, 3, 6, 9, 12]],
  [0, 14, 5, 1, [0, 3, 6, 9, 12, 14]],
  [0, 7, 5, 1, [0, 2, 4, 6]],
  [2.3, 11.7, 5, 1, [3, 5, 7, 9, 11]],
  [36, 38, 7, 0.1, [36, 36.3, 36.6, 36.9, 37.2, 37.5, 37.8]],
  [96.5, 100.5, 7, 0.1, [96.5, 97.1, 97.7, 98.3, 98.9, 99.5, 100.1]],
  [0.4, 9.7, 2, 1, [0.4, 9.7]],
  [2.3, 2.7, 5, 1, []],
  [3, 1, 5, 1, []],
])("labels from %d to %d, %d of them at steps of %d", (min, max, count, minStep, expected) => {
  expect(axisLabels(min, max, count, minStep)).toEqual(expected)
})

test.each<[Range, number[]]>([
  [
    [0, 30],
    [0, 6, 12, 18, 24, 30],
  ],
  [
    [10.5, 16.2],
    [11, 13, 15],
  ],
  [
    [10.5, 14.9],
    [11, 12, 13, 14],
  ],
])("the x axis thins out its labels over %j", (range, expected) => {
  expect(visibleTicks(range, 5, 1)).toEqual(expected)
})
