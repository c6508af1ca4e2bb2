/*
 * Checks the wheel's arithmetic without rendering: which values the cells show, and on which index
 * each kind of movement ends.
 */
import {
  CELL_COUNT,
  calculateViewPositionAndValue,
  findStart,
  findTarget,
  findTurnTarget,
} from "./wheelMath"

const VALUES = Array.from({ length: 60 }, (_, value) => value)

// Cells are sorted by position, since their order changes as they are reused. Beyond either end of
// the list they are blank.
test("five cells show the values around the middle, wherever the wheel stands", () => {
  const cells = (rows: number) =>
    Array.from({ length: CELL_COUNT }, (_, cell) =>
      calculateViewPositionAndValue(cell, rows, VALUES),
    )
      .sort((one, other) => one.position - other.position)
      .map(({ position, value }) => [position, value])
  expect(cells(4.25)).toEqual([
    [-2.25, "2"],
    [-1.25, "3"],
    [-0.25, "4"],
    [0.75, "5"],
    [1.75, "6"],
  ])
  expect(cells(0).map(([, value]) => value)).toEqual(["", "", "0", "1", "2"])
  expect(cells(59).map(([, value]) => value)).toEqual(["57", "58", "59", "", ""])
})

// 80 / 32 is 2.5 and rounds up to 3. The last two flings would pass the ends, so they stop at 59
// and 0.
test.each([
  [80, 0, 3],
  [320, -1000, 13],
  [1800, -5000, 59],
  [10, 3000, 0],
])("let go at %d points with %d points per second, it settles on %d", (offset, speed, target) => {
  expect(findTarget({ offset, speed, height: 32, count: VALUES.length })).toBe(target)
})

// 9.5 - 0.25 rounds up to 10, 8.5 + 0.25 rounds down to 8, and a wheel exactly on 10 stays there.
test("a small notch of a mouse wheel moves on in its direction", () => {
  expect([findTurnTarget(9.5, 1), findTurnTarget(8.5, -1), findTurnTarget(10, 1)]).toEqual([
    10, 8, 10,
  ])
})

test("the default value is matched with its type", () => {
  expect(findStart([21, 22, "unknown"], 22)).toBe(1)
  expect(findStart([21, 22, "unknown"], "22")).toBe(0)
  expect(findStart(VALUES, 0)).toBe(0)
})
