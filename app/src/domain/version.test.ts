/*
 * Checks that versions compare part by part as numbers, so 1.10 counts as newer than 1.9.9, and
 * that text other than dotted numbers is refused.
 */
import { shouldUpdate, validVersion } from "./version"

test.each([
  ["1.5.28", "1.5.29", true],
  ["1.5.29", "1.5.29", false],
  ["1.10", "1.9.9", false],
  ["1.5", "1.5.1", true],
  ["2", "1.5.29", false],
])("installed %s, needed %s: update %s", (installed, minimum, expected) => {
  expect(shouldUpdate(installed, minimum)).toBe(expected)
})

test("only dotted numbers are versions", () => {
  expect(["1.5.29", " 1.6 ", "abc", "1.x", ""].map(validVersion)).toEqual([
    "1.5.29",
    "1.6",
    undefined,
    undefined,
    undefined,
  ])
})
