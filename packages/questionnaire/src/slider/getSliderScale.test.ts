/*
 * Checks the slider's mapping between touches and values in both thumb modes, on a track of 300
 * with a thumb of 20.
 */
import { getSliderScale } from "./getSliderScale.ts"

const measures = {
  min: 0,
  max: 10,
  step: 1,
  keepThumbInside: false,
  trackWidth: 300,
  thumbWidth: 20,
}

test("the finger names the thumb's centre", () => {
  const { toValue, toPosition } = getSliderScale(measures)
  // Touches outside the track are clamped to its ends.
  expect([150, -40, 400].map(toValue)).toEqual([5, 0, 10])
  // Value 5 lies at 150, and half the thumb is taken off for its left edge.
  expect(toPosition(5)).toBe(140)
})

test("a thumb kept inside reaches both ends, and steps count from zero", () => {
  const inside = getSliderScale({ ...measures, keepThumbInside: true })
  expect([inside.toValue(300), inside.toPosition(10)]).toEqual([10, 280])
  // The minimum of 0.5 is rounded to a multiple of the step, here 1.
  expect(getSliderScale({ ...measures, min: 0.5 }).toValue(0)).toBe(1)
})
