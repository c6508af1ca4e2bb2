/*
 * Checks where the lower page settles after a release.
 */
import { findRest, type Share } from "./splitSizes"

const SHARES: Share[] = ["0%", "50%", "66%", "100%"]

// At 590 the page goes to 660, 70 away, rather than 500, 90 away.
test.each([
  ["let go near a place", 540, 0, 500],
  ["let go between two", 590, 0, 660],
  ["flicked up", 510, -1, 660],
  ["flicked down", 490, 1, 0],
  ["flicked up at the top", 1000, -1, 1000],
])("the lower page, %s, comes to rest", (_, bottomHeight, velocity, rest) => {
  expect(findRest(SHARES, { bottomHeight, velocity, height: 1000 })).toBe(rest)
})
