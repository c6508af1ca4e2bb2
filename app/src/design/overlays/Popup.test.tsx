/*
 * Checks where a toast comes to rest, and which `Popup` shows it when one lies inside another.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Text } from "react-native"
import { Popup, type PopupType, restingPlace, usePopup } from "./Popup"

test("a toast rests above the keyboard", () => {
  // Without a keyboard 800 * 0.85 - 24 = 656; above one of 300 it is 800 - 300 - 100 = 400. A
  // height of 0 stands for an open keyboard of unknown size: 800 * 0.5 - 24 = 376.
  expect(restingPlace(800)).toBe(656)
  expect(restingPlace(800, 300)).toBe(400)
  expect(restingPlace(800, 0)).toBe(376)
})

const Show = ({ text, type }: { text: string; type?: PopupType }) => {
  const showPopup = usePopup()
  return <Text onPress={() => showPopup(text, type)}>show {text}</Text>
}

test("the nearest host shows the last toast", () => {
  jest.useFakeTimers()
  render(
    <Popup>
      <Show text="Saved" />
      <Show text="Not saved" type="error" />
      <Popup>
        <Show text="Inside" />
      </Popup>
    </Popup>,
  )
  fireEvent.press(screen.getByText("show Saved"))
  expect(screen.getByText("Saved")).toBeTruthy()
  fireEvent.press(screen.getByText("show Not saved"))
  // The second text replaced the first within the same host.
  expect(screen.getAllByRole("alert")).toHaveLength(1)
  expect(screen.getByText("Not saved")).toBeTruthy()

  fireEvent.press(screen.getByText("show Inside"))
  // The inner host adds its own toast and leaves the outer one alone.
  expect(screen.getAllByRole("alert")).toHaveLength(2)
  act(() => jest.runAllTimers())
  // Screen readers don't find it any more.
  expect(screen.queryAllByRole("alert")).toHaveLength(0)
})
