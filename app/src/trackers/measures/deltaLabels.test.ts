/*
 * Checks the labels for a change in weight or height, each pair in both metric and imperial.
 */
import { getCentimeterDeltaLabel, getWeightDeltaLabel } from "./deltaLabels"

test.each([
  [3.5, 3.2, "+300 g", "0 lbs 11 oz"],
  [3.2, 3.5, "-300 g", "-0 lbs 11 oz"],
  [3.24, 3.2, undefined, "0 lbs 1 oz"],
  [3.201, 3.2, undefined, undefined],
  [6.2, 5, "+1.2 kg", "2 lbs 10 oz"],
  [4, 6, "-2 kg", "-4 lbs 7 oz"],
  [4, undefined, undefined, undefined],
  [4, 0, undefined, undefined],
])("a weight of %s kg after %s", (current, previous, metric, imperial) => {
  expect(getWeightDeltaLabel(current, previous)).toBe(metric)
  expect(getWeightDeltaLabel(current, previous, true)).toBe(imperial)
})

test.each([
  [52.5, 50, "+2.5 cm", "0 ft 1 in"],
  [50, 52.5, "-2.5 cm", "-0 ft 1 in"],
  [50.1, 50, "+0.1 cm", undefined],
  [50, 50, undefined, undefined],
])("a height of %s cm after %s", (current, previous, metric, imperial) => {
  expect(getCentimeterDeltaLabel(current, previous)).toBe(metric)
  expect(getCentimeterDeltaLabel(current, previous, true)).toBe(imperial)
})
