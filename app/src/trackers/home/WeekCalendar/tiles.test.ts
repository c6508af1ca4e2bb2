/*
 * Checks which tile and which entry a touch belongs to, above all at the edges: gaps, labels,
 * borders between entries and points outside the grid.
 */
import { entryAt, TILE_HEIGHT, TILE_WIDTH, tileAt, tileLeft, tileTop } from "./tiles"

test.each([
  ["a tile", tileLeft(2) + 5, tileTop(9) + 5, { day: 2, hour: 9 }],
  ["the gap below it", tileLeft(2) + 5, tileTop(9) + TILE_HEIGHT + 2, { day: 2, hour: 9 }],
  ["the gap on its right", tileLeft(2) + TILE_WIDTH + 2, tileTop(9), { day: 2, hour: 9 }],
  ["the hour labels", 20, tileTop(9), undefined],
  ["the day labels", tileLeft(2), 15, undefined],
  ["below the last hour", tileLeft(2), tileTop(24), undefined],
  ["right of the last day", tileLeft(7), tileTop(3), undefined],
])("a finger on %s", (_, x, y, expected) => {
  expect(tileAt({ x, y })).toEqual(expected)
})

/**
 * Together the two fill a tile, and both touch the line at 0.5.
 */
const UPPER = { id: "upper", topPercentage: 0, bottomPercentage: 0.5 }
const LOWER = { id: "lower", topPercentage: 0.5, bottomPercentage: 0 }

// At 0.5 both entries are at distance 0 and the first in the list wins, here the lower one. At
// 0.25 a lone lower entry is 4 away, which is near enough.
test.each([
  ["in the upper half", [LOWER, UPPER], 0.25, "upper"],
  ["on the border of two entries", [LOWER, UPPER], 0.5, "lower"],
  ["above the only entry", [LOWER], 0.25, "lower"],
  ["in an empty tile", [], 0.25, undefined],
])("a finger %s", (_, entries, share, expected) => {
  expect(entryAt(entries, { x: 0, y: tileTop(5) + share * TILE_HEIGHT }, 5)?.id).toBe(expected)
})
