/*
 * Replays rows of presses through toggleChoice and compares the keys that end up chosen.
 */
import { toggleChoice } from "./useSelectMultipleChoice.ts"

// In "room again" the second a frees a place, so c fits and b and c remain.
test.each([
  ["any number", undefined, ["a", "b", "c"], ["a", "b", "c"]],
  ["at most two", 2, ["a", "b", "c"], ["a", "b"]],
  ["room again", 2, ["a", "b", "a", "c"], ["b", "c"]],
  ["one in place of the other", 1, ["a", "b"], ["b"]],
  ["none again", 1, ["a", "a"], []],
])("%s", (_, maxSelection, presses, expected) => {
  // Lists the keys from the start, because with a limit of 1 toggleChoice keeps just the keys it
  // finds.
  const start = { a: false, b: false, c: false }
  const selection = presses.reduce<Record<string, boolean>>(
    (current, key) => toggleChoice(current, key, maxSelection),
    start,
  )
  expect(Object.keys(selection).filter(key => selection[key])).toEqual(expected)
})
