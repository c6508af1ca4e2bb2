/*
 * Plays two small stories under fake timers and checks which slide shows at which moment. Before
 * each test the app state and the screen reader are mocked; `play` then renders the stories and
 * `pass` moves the clock, so that a test reads as a row of waits, presses and expectations. The
 * last two tests call the motion functions directly and render nothing.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { AccessibilityInfo, Text } from "react-native"
import { SafeAreaProvider } from "react-native-safe-area-context"

import * as appState from "@/platform/device/appState"
import { captureMessage } from "@/platform/vendors/crashReporting"
import { bootstrapI18n } from "@/translations/i18n"

import { Story } from "./Story"
import type { StoryRootProps } from "./StoryRoot"
import { getPageStep, getTurnedPage, withAndroidTransformOrigin } from "./storyMotion"

jest.mock("@/platform/device/appState")
jest.mock("@/platform/vendors/crashReporting", () => ({ captureMessage: jest.fn() }))

const getAppState = jest.spyOn(appState, "getAppState")
/**
 * Replaced once the player listens to the app state. It reads the state when called, so a test
 * changes the mock of `getAppState` first and calls this after.
 */
let tellAppState = () => {}

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => {
  jest.useFakeTimers()
  getAppState.mockReturnValue("active")
  jest.spyOn(AccessibilityInfo, "isScreenReaderEnabled").mockResolvedValue(false)
  jest.spyOn(appState, "onAppStateChange").mockImplementation(listener => {
    tellAppState = () => listener(appState.getAppState())
    return () => {}
  })
})
afterEach(() => jest.useRealTimers())

/**
 * Counts the renders of the slides of both stories together. A test sets it to 0 before the
 * stretch that it measures.
 */
let renders = 0
const Slide = ({ name }: { name: string }) => {
  renders++
  return (
    <Story.Item>
      <Text>{name}</Text>
    </Story.Item>
  )
}

const INSETS = { top: 0, bottom: 0, left: 0, right: 0 }
const FRAME = { x: 0, y: 0, width: 390, height: 844 }

/**
 * The async variant also lets promises settle between timers, and `act` applies the state updates
 * that follow.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

/**
 * The `null` between the slides must not count as an item: story "a" has two, "b" has one.
 */
const play = async (props: StoryRootProps = {}) => {
  render(
    <SafeAreaProvider initialMetrics={{ insets: INSETS, frame: FRAME }}>
      <Story.Root storyDurationMs={7000} {...props}>
        <Story.Memo key="a">
          <Slide name="a1" />
          {null}
          <Slide name="a2" />
        </Story.Memo>
        <Story.Memo key="b">
          <Slide name="b1" />
        </Story.Memo>
      </Story.Root>
    </SafeAreaProvider>,
  )
  // The answer about the screen reader is a promise, so it has to arrive before a test goes on.
  await pass(0)
}

/** The neighbours are rendered, but hidden. */
const expectSlide = (name: string) => expect(screen.getByText(/^[ab]\d$/)).toHaveTextContent(name)

test("items play one after the other, and nothing renders in between", async () => {
  const onEndReached = jest.fn()
  const onVisibleStoryChange = jest.fn()
  await play({ onEndReached, onVisibleStoryChange })
  await pass(500)
  // Counting starts after the first renders have settled. At 6500 of 7000 ms the progress has
  // moved in every frame, yet no slide may have rendered.
  renders = 0
  await pass(6000)
  expect(renders).toBe(0)
  expectSlide("a1")
  await pass(1000)
  expectSlide("a2")
  await pass(7000)
  expectSlide("b1")
  await pass(7000)
  expect(onEndReached).toHaveBeenCalledWith(1)
  // Moving from a1 to a2 stays in story 0 and so isn't told. The flag is true just for the first
  // call.
  expect(onVisibleStoryChange.mock.calls).toEqual([
    [0, true],
    [1, false],
  ])
  expect(captureMessage).not.toHaveBeenCalled()
})

// 3000 ms are played before the call and 4000 are left. The minute in between doesn't count, so
// 3500 ms later a1 still has 500 to go, and the next 1000 bring a2.
test("a call in the middle of an item takes nothing of its time", async () => {
  await play()
  await pass(3000)
  getAppState.mockReturnValue("inactive")
  act(tellAppState)
  await pass(60_000)
  expectSlide("a1")
  getAppState.mockReturnValue("active")
  act(tellAppState)
  await pass(3500)
  expectSlide("a1")
  await pass(1000)
  expectSlide("a2")
})

// Two presses lead from a1 over a2 to b1. "Previous" at the first item of "b" goes to story "a",
// which kept its item index 1, and the clock stands still until "Resume".
test("with a screen reader a story waits, and has buttons for every way", async () => {
  jest.spyOn(AccessibilityInfo, "isScreenReaderEnabled").mockResolvedValue(true)
  const onSwipeDown = jest.fn()
  await play({ onSwipeDown })
  await pass(30_000)
  expectSlide("a1")
  const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))
  press("Next")
  press("Next")
  await pass(10_000)
  expectSlide("b1")
  press("Previous")
  await pass(1000)
  // The item at which that story was left.
  expectSlide("a2")
  press("Resume")
  await pass(7500)
  expectSlide("b1")
  press("Close")
  expect(onSwipeDown).toHaveBeenCalledWith(1)
})

// 3000 ms is below `MIN_STORY_MS`, so the end of the item is reported instead of moving on. The
// clock tells its end once, hence a single message in 20 seconds.
test("an item that is too short stays, and is reported", async () => {
  await play({ storyDurationMs: 3000 })
  await pass(20_000)
  expectSlide("a1")
  expect(captureMessage).toHaveBeenCalledTimes(1)
})

test.each([
  { what: "a slow drag over half of the width", translationX: -400, velocityX: 0, step: 1 },
  { what: "a short flick", translationX: 60, velocityX: 900, step: -1 },
  { what: "a short slow drag", translationX: 60, velocityX: 100, step: 0 },
  { what: "a drag that is flicked back", translationX: 60, velocityX: -900, step: 0 },
  { what: "the trembling of a tap", translationX: -15, velocityX: -900, step: 0 },
])("$what moves by $step", ({ step, ...drag }) => {
  expect(getPageStep({ ...drag, tapDistance: 20 }) + 0).toBe(step)
})

test("neighbours turn about the edge that they share", () => {
  expect(withAndroidTransformOrigin([{ scale: 2 }], { x: 0, y: 0.5 }, { width: 400 })).toEqual([
    { translateX: -200 },
    { scale: 2 },
    { translateX: 200 },
  ])
  const getTurn = (offset: number, index: number) =>
    getTurnedPage(offset, index).transform.find(step => "rotateY" in step)
  expect(getTurn(0, 0)).toEqual({ rotateY: "0deg" })
  expect(getTurn(0, 1)).toEqual({ rotateY: "90deg" })
})
