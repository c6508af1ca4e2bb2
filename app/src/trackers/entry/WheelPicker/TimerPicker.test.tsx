/*
 * Renders the picker with English texts and turns its wheels through accessibility actions, which
 * need neither gestures nor layout.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"

import { bootstrapI18n, setLocale } from "@/translations/i18n"

import { TimerPicker } from "./TimerPicker"

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

const wheels = () => screen.getAllByRole("slider")

// 3725 s are 1 h 2 min 5 s. Two more minutes give 3785 and 3845, one hour less gives 245. The
// second decrement finds the hours at 0 already, but still reports 245.
test("each wheel changes its part of the duration, also for screen readers", () => {
  const onChange = jest.fn()
  render(<TimerPicker initialValueSeconds={3725} maximumHours={3} onChange={onChange} />)
  expect(onChange).not.toHaveBeenCalled()
  const [hours, minutes] = wheels()
  const turn = (wheel: typeof hours, actionName: string) =>
    fireEvent(wheel, "accessibilityAction", { nativeEvent: { actionName } })
  turn(minutes, "increment")
  turn(minutes, "increment")
  turn(hours, "decrement")
  turn(hours, "decrement")
  expect(onChange.mock.calls).toEqual([[3785], [3845], [245], [245]])
  expect(minutes.props["aria-valuetext"] ?? minutes.props.accessibilityValue.text).toBe("4")
})

// A maximum of 0 leaves the hours a single value, so their wheel is dropped.
test("without hours to choose there is no wheel for them", () => {
  render(<TimerPicker maximumHours={0} onChange={jest.fn()} />)
  expect(wheels()).toHaveLength(2)
  expect(screen.queryByText("h")).toBeNull()
})
