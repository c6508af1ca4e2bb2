/*
 * Pins the slider's conversions between touch, value and thumb position, with the thumb kept
 * inside the track or reaching past its ends.
 */
import { type SliderScale, touchToValue, valueToPosition } from "./sliderScale"

const scale = (changes: Partial<SliderScale>): SliderScale => ({
  minimumValue: 0,
  maximumValue: 1,
  step: 0.01,
  keepThumbInside: false,
  trackWidth: 300,
  thumbWidth: 12,
  ...changes,
})

test("a thumb kept inside moves to the step nearest to the finger", () => {
  // The thumb can travel 220 - 20 = 200, so a touch at 80 is 0.4, whose nearest quarter is 0.5.
  const inside = scale({ step: 0.25, keepThumbInside: true, trackWidth: 220, thumbWidth: 20 })
  expect(touchToValue(80, inside)).toBe(0.5)
  expect(valueToPosition(0.5, inside)).toBe(100)
  expect(touchToValue(-50, inside)).toBe(0)
  expect(touchToValue(999, inside)).toBe(1)
})

test("steps count from zero, not from the minimum", () => {
  // The minimum of 1 is no multiple of 2, so even the leftmost touch gives 2.
  const range = scale({ minimumValue: 1, maximumValue: 10, step: 2, thumbWidth: 0 })
  const reached = new Set(Array.from({ length: 301 }, (_, x) => touchToValue(x, range)))
  expect([...reached]).toEqual([2, 4, 6, 8, 10])
})

test("without keeping it inside, the thumb's centre reaches both ends", () => {
  // Half the thumb, 6, hangs over at either end.
  expect(valueToPosition(0, scale({}))).toBe(-6)
  expect(valueToPosition(1, scale({}))).toBe(294)
  expect(touchToValue(0, scale({}))).toBeCloseTo(0.02)
  expect(touchToValue(300, scale({}))).toBeCloseTo(1.02)
  expect(touchToValue(300, scale({ step: 0.4, thumbWidth: 0 }))).toBeCloseTo(1.2)
})
