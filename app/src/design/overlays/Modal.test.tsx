/*
 * Checks which modal is on screen when several are asked for, how long the change takes and what
 * survives it. `Modals` turns a string of letters into modals, `show` changes the wishes, `pass`
 * moves the fake clock and `shown` lists the letters that can be seen.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react-native"
import { useState } from "react"
import { Text, TextInput } from "react-native"
import { AlertModal } from "./AlertModal"
import { Modal } from "./Modal"

beforeEach(() => jest.useFakeTimers())
// Unmounts first and then runs the timers, so that whatever the unmounting has scheduled is over
// before the next test.
afterEach(() => {
  cleanup()
  jest.runAllTimers()
})

/**
 * Within `act`, so that state changes made by the timers are drawn before the next check.
 */
const pass = (duration: number) => act(() => jest.advanceTimersByTime(duration))
const shown = () => ["A", "B", "C", "D"].filter(name => screen.queryByText(name))

/** Shows a modal for each letter: a capital makes it visible, a small letter hides it. */
const Modals = ({ wishes }: { wishes: string }) =>
  [...wishes].map(wish => (
    <Modal key={wish.toUpperCase()} isVisible={wish !== wish.toLowerCase()}>
      <Text>{wish.toUpperCase()}</Text>
    </Modal>
  ))

/**
 * The keys are capitals, so going from "Abc" to "ABc" changes a prop of the same B, while leaving
 * a letter out unmounts its modal.
 */
const show = (wishes: string) => screen.rerender(<Modals wishes={wishes} />)

// A newcomer waits until the displaced modal has been gone for 300 ms; the steps of 299 and 1 pin
// that down. Hiding C brings B back in the same update, whereas taking B and C out of the tree
// makes A wait again.
test("the newest request wins, and displaced modals return one by one", () => {
  render(<Modals wishes="Abc" />)
  expect(shown()).toEqual(["A"])

  show("ABc")
  expect(shown()).toEqual([])
  pass(299)
  expect(shown()).toEqual([])
  pass(1)
  expect(shown()).toEqual(["B"])

  show("ABC")
  pass(300)
  expect(shown()).toEqual(["C"])

  show("ABc")
  expect(shown()).toEqual(["B"])
  show("A")
  expect(shown()).toEqual([])
  pass(300)
  expect(shown()).toEqual(["A"])
})

// Columns: name, wishes before, wishes after, wait in ms. A swap between two mounted modals needs
// no wait, in whichever order they stand.
test.each([
  ["hidden and asked for in one update", "Ab", "aB", 0],
  ["the same, the other way round in the tree", "aB", "Ab", 0],
  ["one leaves the tree as another enters", "A", "B", 300],
])("%s", (_, before, after, delay) => {
  render(<Modals wishes={before} />)
  show(after)
  if (delay) {
    expect(shown()).toEqual([])
    pass(delay)
  }
  expect(shown()).toEqual([after.replace(/[a-z]/g, "")])
})

// A withdraws its request while B covers it, so nothing is left to return when B closes.
test("a displaced modal whose owner no longer asks for it stays away", () => {
  render(<Modals wishes="Ab" />)
  show("AB")
  pass(300)
  show("aB")
  expect(shown()).toEqual(["B"])
  show("ab")
  pass(300)
  expect(shown()).toEqual([])
})

test("a modal that enters hidden changes nothing", () => {
  render(<Modals wishes="A" />)
  show("Ab")
  pass(300)
  expect(shown()).toEqual(["A"])
})

// The inner modal is part of the outer one's content, so it doesn't displace it and both stay.
test("a modal inside a modal opens above it", () => {
  render(
    <Modal isVisible>
      <Text>A</Text>
      <Modal isVisible>
        <Text>B</Text>
      </Modal>
    </Modal>,
  )
  expect(shown()).toEqual(["A", "B"])
})

/**
 * The note is kept here, outside the modal, whose content is gone while the alert shows.
 */
const Form = ({ isOffline }: { isOffline: boolean }) => {
  const [note, setNote] = useState("")
  return (
    <>
      <Modal isVisible>
        <TextInput aria-label="Note" value={note} onChangeText={setNote} />
      </Modal>
      <AlertModal isVisible={isOffline} title="No network" />
    </>
  )
}

test("a form comes back with its text after the network alert", () => {
  render(<Form isOffline={false} />)
  fireEvent.changeText(screen.getByLabelText("Note"), "120 ml")

  screen.rerender(<Form isOffline />)
  pass(300)
  expect(screen.queryByLabelText("Note")).toBeNull()
  expect(screen.getByText("No network")).toBeTruthy()

  screen.rerender(<Form isOffline={false} />)
  pass(300)
  expect(screen.getByDisplayValue("120 ml")).toBeTruthy()
})

// The event is fired at the title and climbs to the nearest ancestor that handles it, the root
// view of the `Modal`.
test("a dialog without buttons closes by a screen reader's own gesture", () => {
  const close = jest.fn()
  render(<AlertModal isVisible title="Not saved" onClose={close} />)
  fireEvent(screen.getByText("Not saved"), "accessibilityEscape")
  expect(close).toHaveBeenCalledTimes(1)
})
