/*
 * Drives the slider with made-up touches and checks which reports come out, in what order and how
 * often. `Held` plays the caller that stores the value, and the reports of all listeners land in
 * the shared `calls`. Each test renders, then calls `layOut`, then `slide`; without the layout the
 * track would still have its initial width of 1 and the positions would mean nothing.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { useState } from "react"
import { Animated } from "react-native"
import { Slider, type SliderProps } from "./Slider"

const calls: unknown[][] = []
/**
 * A listener called without a value is logged by name alone, as in `["start"]`.
 */
const log = (name: string) => (value?: number) => {
  calls.push(value === undefined ? [name] : [name, value])
}
const listeners = {
  onSlidingStart: log("start"),
  onSlidingComplete: log("complete"),
}

beforeEach(() => {
  // Emptied in place, since the listeners go on writing to the same array.
  calls.length = 0
})

const Held = (props: SliderProps) => {
  const [value, setValue] = useState(props.value)
  const change = (next: number) => {
    calls.push(["change", next])
    setValue(next)
  }
  // `value` and `onValueChange` come after the props, so the stored state wins over the initial
  // value.
  return <Slider {...listeners} testID="slider" {...props} value={value} onValueChange={change} />
}

/**
 * A width of 100 makes positions readable as hundredths: x = 50 stands for 0.5. The thumb gets no
 * layout event, so its width stays 0.
 */
const layOut = () =>
  fireEvent(screen.getByTestId("slider"), "layout", { nativeEvent: { layout: { width: 100 } } })

/** What the responder system hands to the slider while one finger is down. */
const touchAt = (x: number, startX: number, time: number) => ({
  nativeEvent: { locationX: x, touches: [{}], changedTouches: [{}] },
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    touchBank: [
      {
        touchActive: true,
        startPageX: startX,
        startPageY: 0,
        startTimeStamp: 0,
        currentPageX: x,
        currentPageY: 0,
        currentTimeStamp: time,
        previousPageX: time > 1 ? x : startX,
        previousPageY: 0,
        previousTimeStamp: time - 1,
      },
    ],
  },
})

/**
 * The first number is where the finger lands, the others are where it moves; a single number is a
 * tap. The time grows by 1 with each move, so no two moves share a time stamp.
 */
const slide = (...path: number[]) => {
  const slider = screen.getByTestId("slider")
  const [startX, ...moves] = path
  act(() => slider.props.onResponderGrant(touchAt(startX, startX, 1)))
  let previous = startX
  let time = 1
  for (const x of moves) {
    time += 1
    const event = touchAt(x, startX, time)
    // Replaces the placeholder from `touchAt` with the real last position: in 25, 30, 50 the
    // second move runs from 30 to 50.
    event.touchHistory.touchBank[0].previousPageX = previous
    act(() => slider.props.onResponderMove(event))
    previous = x
  }
  act(() => slider.props.onResponderRelease(touchAt(previous, startX, time)))
}

// The start at 25 is already the value, and 30 and 55 round to the steps 0.25 and 0.5 that are
// already reached, so five positions give three changes.
test("a drag reports each new step once", () => {
  render(<Held value={0.25} step={0.25} keepThumbInside />)
  layOut()
  slide(25, 30, 50, 55, 75, 100)
  expect(calls).toEqual([
    ["start"],
    ["change", 0.5],
    ["change", 0.75],
    ["change", 1],
    ["complete", 1],
  ])
})

// Zero is the case to watch here, as a falsy value must still be reported.
test("a tap reports its value once, also back to the very start", () => {
  render(<Held value={0.5} step={0.25} keepThumbInside />)
  layOut()
  slide(0)
  expect(calls).toEqual([["start"], ["change", 0], ["complete", 0]])
})

test("an animated value is written by the slider and only a tap is reported", () => {
  const value = new Animated.Value(0)
  const written: number[] = []
  value.addListener(event => written.push(event.value))
  render(<Held value={value} step={0.25} keepThumbInside />)
  layOut()
  slide(50, 100)
  // During the drag the values go into the animated value, as `written` shows, and the caller
  // hears just the start and the end.
  expect(calls).toEqual([["start"], ["complete", 1]])
  expect(written).toEqual([0.5, 1])
  // Cleared in the middle so that the tap is checked by itself.
  calls.length = 0
  slide(25)
  expect(calls).toEqual([["start"], ["change", 0.25], ["complete", 0.25]])
})
