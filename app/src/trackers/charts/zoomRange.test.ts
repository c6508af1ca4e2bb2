/*
 * Checks that moving and zooming a range never leave the full one, here 0 to 10. A move that would
 * go too far keeps its width; a zoom is cut off at the ends.
 */
import type { Range } from "@/domain/numbers"
import { pannedRange, zoomedRange } from "./zoomRange"

const FULL: Range = [0, 10]

test.each<[string, Range, number, Range]>([
  ["keeps its width", [2, 4], 3, [5, 7]],
  ["stops at the start", [2, 4], -5, [0, 2]],
  ["stops at the end", [2, 4], 50, [8, 10]],
  ["can't move when everything shows", [0, 10], 3, [0, 10]],
])("a dragged range %s", (_, range, distance, expected) => {
  expect(pannedRange(range, distance, FULL)).toEqual(expected)
})

test.each<[string, Range, number, number, Range | undefined]>([
  ["halves around the fingers", [0, 10], 2, 0.5, [2.5, 7.5]],
  ["keeps what lies under them", [2, 6], 2, 0.25, [2.5, 4.5]],
  ["shows at most everything", [2, 6], 0.01, 0.5, [0, 10]],
  ["is none when the fingers lie beyond the data", [9, 10], 20, 1.1, undefined],
])("a pinched range %s", (_, range, scale, focus, expected) => {
  // For 2 to 6 with focus 0.25 the fixed point is 3; at scale 2 the 1 before it and the 3 after it
  // are halved, which gives 2.5 to 4.5.
  expect(zoomedRange(range, scale, focus, FULL)).toEqual(expected)
})
