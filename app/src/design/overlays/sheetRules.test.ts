/*
 * Tests the rules for releasing and opening a sheet.
 */
import { opensAtHeight, releaseOutcome } from "./sheetRules"

// A third of 300 is 100, and an offset of exactly 100 already counts as past the threshold.
test.each([
  [99, false, "open"],
  [100, false, "closed"],
  [100, true, "refused"],
  [-24, true, "open"],
])("a sheet of 300 let go at %d (locked: %s) is %s", (offset, preventClose, outcome) => {
  const sheet = { height: 300, closeThresholdPercentage: 1 / 3, preventClose }
  expect(releaseOutcome({ ...sheet, offset })).toBe(outcome)
})

// From 80 to 89 is a change below 10 points.
test.each([
  [0, 300, true],
  [300, 450, false],
  [80, 200, true],
  [80, 89, false],
  [300, 60, true],
  [300, 0, false],
])("a sheet that goes from %d to %d opens: %s", (before, after, opens) => {
  expect(opensAtHeight(after, before)).toBe(opens)
})
