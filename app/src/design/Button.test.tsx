/*
 * Checks how buttons, cards and icon buttons treat quick double presses, and that a button which
 * is disabled, loading or blocked doesn't call its handler. Time is faked, so the pause between
 * presses is exact.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import { Button, type ButtonProps } from "./Button"
import { Card } from "./Card"
import { IconButton } from "./IconButton"

beforeEach(() => jest.useFakeTimers())

/**
 * No time passes between the two presses, as the clock moves just when a test advances it.
 */
const pressTwice = (name: string) => {
  fireEvent.press(screen.getByTestId(name))
  fireEvent.press(screen.getByTestId(name))
}

test("a double press acts once, a later one again, with the latest handler", () => {
  const first = jest.fn()
  const second = jest.fn()
  render(<Button testID="button" onPress={first} />)
  pressTwice("button")
  expect(first).toHaveBeenCalledTimes(1)

  screen.rerender(<Button testID="button" onPress={second} />)
  // Long enough for the debounce to end; without it the next presses would still belong to the
  // first pair.
  jest.advanceTimersByTime(1000)
  pressTwice("button")
  expect(first).toHaveBeenCalledTimes(1)
  expect(second).toHaveBeenCalledTimes(1)
})

test("cards and icon buttons follow the same rule, steppers count every press", () => {
  const onPress = jest.fn()
  render(
    <>
      <Card testID="card" onPress={onPress} />
      <IconButton testID="icon" name="add" onPress={onPress} />
      <IconButton testID="stepper" name="add" onPress={onPress} disableDebounce />
    </>,
  )
  pressTwice("card")
  pressTwice("icon")
  // One call from the card and one from the icon button.
  expect(onPress).toHaveBeenCalledTimes(2)
  pressTwice("stepper")
  // The stepper adds both of its presses to the 2 from before.
  expect(onPress).toHaveBeenCalledTimes(4)
})

// The last column is the expected opacity: of these states just `disabled` dims the button, the
// others leave the opacity unset.
test.each<[string, ButtonProps, number | undefined]>([
  ["disabled", { disabled: true }, 0.5],
  ["loading", { isLoading: true }, undefined],
  ["blocked", { blocked: true }, undefined],
])("a %s button ignores presses", (_, state, opacity) => {
  const onPress = jest.fn()
  render(<Button testID="button" label="Save" onPress={onPress} {...state} />)
  fireEvent.press(screen.getByTestId("button"))
  expect(onPress).not.toHaveBeenCalled()
  expect(screen.getByTestId("button")).toHaveStyle({ opacity })
})
