/*
 * Takes the hook through opening, closing and opening again on fake timers.
 */
import { act, renderHook } from "@testing-library/react-native"

import { useSheetMotion } from "./useSheetMotion"

// The tests' clock moves no animation of the other thread.
jest.mock("@/platform/device/motion", () => ({
  ...jest.requireActual("@/platform/device/motion"),
  NATIVE_DRIVER: false,
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("a sheet that was laid out once more while it closed slides up again", () => {
  const getOptions = (isVisible: boolean) => ({
    isVisible,
    preventClose: false,
    closeThresholdPercentage: 0.3,
  })
  const { result, rerender } = renderHook(useSheetMotion, { initialProps: getOptions(true) })
  const layOut = () =>
    act(() => {
      result.current.measure(200)
      jest.advanceTimersByTime(2000)
    })
  // An `Animated.Value` serialises to its current number.
  const getOffset = () => Number(JSON.stringify(result.current.offset))

  layOut()
  expect(getOffset()).toBe(0)
  rerender(getOptions(false))
  // This layout comes while the sheet isn't visible and must be ignored. If 200 were stored, the
  // next 200 would count as no change and the sheet would stay out of sight.
  layOut()
  expect(getOffset()).toBeGreaterThan(200)
  rerender(getOptions(true))
  layOut()
  expect(getOffset()).toBe(0)
})
