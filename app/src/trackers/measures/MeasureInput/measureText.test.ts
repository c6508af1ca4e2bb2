/*
 * Checks which typed texts are accepted and how values step up and down, with tables of inputs and
 * results.
 */
import {
  type BiValues,
  decrementBiValues,
  decrementMeasure,
  incrementBiValues,
  incrementMeasure,
  numberTransformer,
} from "./measureText"

// Only the first comma becomes a point, so "1,2,3" is refused. Zero fraction digits still let one
// decimal through, since rounding comes later.
test.each<[number, string, string | undefined]>([
  [1, "12,5", "12.5"],
  [1, "12.55", undefined],
  [1, "1234", undefined],
  [1, ".", undefined],
  [1, "1.2.3", undefined],
  [2, "1,2,3", undefined],
  [1, "", ""],
  [1, "5.", "5."],
  [1, ".5", ".5"],
  [1, "-7 kg", "7"],
  [0, "12.5", "12.5"],
  [0, "12.55", undefined],
  [0, "1000", undefined],
])("with %d fraction digits, %p is taken as %p", (digits, typed, accepted) => {
  expect(numberTransformer(digits)(typed)).toBe(accepted)
})

// A decrement stops at a bare "0", even where the step is larger than the value.
test.each([
  [incrementMeasure, "60", 0.1, 1, "60.1"],
  [incrementMeasure, "", 0.1, 1, "0.1"],
  [decrementMeasure, "0.1", 0.1, 1, "0"],
  [decrementMeasure, "60", 5, 0, "55"],
  [decrementMeasure, "5", 5, 0, "0"],
  [decrementMeasure, "3", 5, 0, "0"],
])("%p of %p by %d", (change, text, step, digits, next) => {
  expect(change(text, step, digits)).toBe(next)
})

// The base sets the carry: with 16, 12 + 8 = 20 becomes one whole and 4. From [0, 3] there is
// nothing to borrow, so taking 8 gives [0, 0].
test.each<[typeof incrementBiValues, BiValues, number, number, BiValues]>([
  [incrementBiValues, [7, 15], 16, 1, [8, 0]],
  [incrementBiValues, [7, 12], 16, 8, [8, 4]],
  [incrementBiValues, [5, 11], 12, 6, [6, 5]],
  [decrementBiValues, [8, 0], 16, 1, [7, 15]],
  [decrementBiValues, [1, 0], 12, 1, [0, 11]],
  [decrementBiValues, [0, 3], 16, 8, [0, 0]],
  [decrementBiValues, [0, 0], 12, 6, [0, 0]],
])("%p of %p, base %d, by %d", (change, values, base, step, next) => {
  expect(change(values, base, step)).toEqual(next)
})
