/*
 * Tests where a swipe ends and which pages are mounted.
 */
import { mountedPages, pageAfterSwipe } from "./pagerRules"

const AT = { index: 3, count: 5, itemWidth: 300, vx: 0 }

// With a width of 300, a slow drag must exceed 150 to turn the page. A flick of 0.5 needs no
// distance, but has to go the same way as the drag.
test.each([
  ["a long drag to the right goes back in time", { ...AT, dx: 160 }, 4],
  ["a long drag to the left comes forward", { ...AT, dx: -160 }, 2],
  ["a short drag returns", { ...AT, dx: 140 }, 3],
  ["a short flick turns the page", { ...AT, dx: -20, vx: -0.5 }, 2],
  ["a drag flicked back returns", { ...AT, dx: 100, vx: -0.5 }, 3],
  ["nothing lies beyond the oldest page", { ...AT, index: 4, dx: 290 }, 4],
  ["nothing lies beyond the newest page", { ...AT, index: 0, dx: -290 }, 0],
])("%s", (_, swipe, expected) => {
  expect(pageAfterSwipe(swipe)).toBe(expected)
})

test("pages are ready on both sides and all the way of a jump", () => {
  expect(mountedPages(0, 0, 9)).toEqual([0, 1])
  expect(mountedPages(2, 5, 9)).toEqual([1, 2, 3, 4, 5, 6])
  // Without pages the last index is -1, which leaves the range empty.
  expect(mountedPages(0, 0, 0)).toEqual([])
})
