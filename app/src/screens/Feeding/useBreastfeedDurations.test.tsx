/*
 * Tests useBreastfeedDurations against a real store and a fake clock, so that timed seconds come
 * from the same reducers as in the app. Each test opens the hook through a Provider, drives it
 * with act and reads the newest result from feed.current. They cover how timed and entered
 * durations combine, when the timer is spared or erased, and what a sleeping child blocks.
 */
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import { breastfeedTimerCreators } from "@/store/slices/breastfeedTimers"
import { sleepTimerCreators } from "@/store/slices/sleepTimers"
import { createStore } from "@/store/store"

import { useBreastfeedDurations } from "./useBreastfeedDurations"

const CHILD = 7
const MINUTE = 60_000
/**
 * In seconds like the hook's durations, whereas MINUTE is in milliseconds for the clock.
 */
const ENTERED = { left: 300, right: 0 }

let store: ReturnType<typeof createStore>

const open = ({ isForgottenFeed = false } = {}) => {
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  return renderHook(() => useBreastfeedDurations(CHILD, isForgottenFeed), { wrapper }).result
}

/** The left side holds four minutes. */
const timeLeft = ({ isPaused = true } = {}) => {
  const left = { childId: CHILD, side: "left" } as const
  store.dispatch(breastfeedTimerCreators.play(left))
  jest.advanceTimersByTime(4 * MINUTE)
  // The running variant must not be paused, since a paused timer would be kept beside a forgotten
  // feed.
  store.dispatch(breastfeedTimerCreators[isPaused ? "pause" : "setNow"](left))
}

beforeEach(() => {
  // The clock is faked before the store exists, so that no timer state sees the real time.
  jest.useFakeTimers({ now: new Date("2026-03-25T03:00:00Z") })
  store = createStore()
})
afterEach(() => jest.useRealTimers())

test("a timed side wins over the entered one, and can be saved once nothing runs", () => {
  const feed = open()
  expect(feed.current.canSave).toBe(false)
  act(() => feed.current.enterManually(ENTERED))
  expect(feed.current).toMatchObject({ durations: ENTERED, canSave: true, input: "manual" })

  act(() => feed.current.playOrPause("right"))
  act(() => jest.advanceTimersByTime(MINUTE))
  // The left timer still has 0 seconds, so the entered 300 show through, while the right one has
  // counted 60.
  expect(feed.current).toMatchObject({ durations: { left: 300, right: 60 }, canSave: false })
  // Starting the left side stops the right one, which stays at 60. The minute that follows gives
  // the left side a timed value, and that replaces the entered 300.
  act(() => feed.current.playOrPause("left"))
  act(() => jest.advanceTimersByTime(MINUTE))
  act(() => feed.current.playOrPause("left"))
  expect(feed.current).toMatchObject({ durations: { left: 60, right: 60 }, canSave: true })

  act(() => feed.current.resetSide("left"))
  expect(feed.current).toMatchObject({ durations: { left: 0, right: 60 }, input: "timer" })
})

test("a forgotten feed is entered beside a paused one", () => {
  timeLeft()
  const before = store.getState().breastfeedTimers
  const feed = open({ isForgottenFeed: true })
  expect(feed.current).toMatchObject({ durations: { left: 240, right: 0 }, erasesTimer: false })

  act(() => feed.current.enterManually(ENTERED))
  expect(feed.current).toMatchObject({ durations: ENTERED, canPlay: false, input: "manual" })
  // The left side goes to 0 and not back to the paused 240, because timed seconds stay hidden
  // while entering beside the timer.
  act(() => feed.current.resetSide("left"))
  expect(feed.current).toMatchObject({ durations: { left: 0, right: 0 }, canSave: false })
  act(() => feed.current.resetTimer())
  expect(store.getState().breastfeedTimers).toEqual(before)
})

// Each case fails one condition for keeping the timer: the first feed isn't a forgotten one, and
// in the second a side is running.
test.each([
  ["a new feed", { isPaused: true, isForgottenFeed: false }],
  ["a forgotten feed while another one runs", { isPaused: false, isForgottenFeed: true }],
])("entering %s by hand erases the timed one", (_, { isPaused, isForgottenFeed }) => {
  timeLeft({ isPaused })
  const feed = open({ isForgottenFeed })
  expect(feed.current.erasesTimer).toBe(true)
  act(() => feed.current.resetTimer())
  expect(feed.current.durations).toEqual({ left: 0, right: 0 })
})

test("a feed corrected by hand keeps its first start until it is saved", () => {
  // Read before timeLeft, which moves the clock on by four minutes.
  const start = new Date().toISOString()
  timeLeft()
  const feed = open()
  jest.advanceTimersByTime(120 * MINUTE)
  // This reset stores the first start. The right side then starts two hours later, but the stored
  // value wins over it.
  act(() => feed.current.resetSide("left"))
  act(() => feed.current.playOrPause("right"))
  act(() => feed.current.resetTimer())
  act(() => feed.current.enterManually(ENTERED))
  expect(feed.current).toMatchObject({ firstStartDate: start, durations: ENTERED })

  act(() => feed.current.startAfresh())
  expect(feed.current).toMatchObject({ durations: { left: 0, right: 0 } })
  expect(feed.current.firstStartDate).toBe(new Date().toISOString())
})

test("while the child sleeps a feed can be paused, but neither started nor switched", () => {
  const feed = open()
  act(() => feed.current.playOrPause("left"))
  // A sleep timer in progress is the conflict that the hook checks for. The void drops the action
  // that dispatch returns, so the callback gives act no result.
  act(() => void store.dispatch(sleepTimerCreators.play({ childId: CHILD })))

  act(() => feed.current.playOrPause("right"))
  expect(feed.current.isRunning).toEqual({ left: true, right: false })
  expect(feed.current.conflict.isChronoAlertVisible).toBe(true)
  // Closed here so that the check after pausing proves that pausing raises no alert of its own.
  act(() => feed.current.conflict.setIsChronoAlertVisible(false))

  act(() => feed.current.playOrPause("left"))
  expect(feed.current.isRunning).toEqual({ left: false, right: false })
  expect(feed.current.conflict.isChronoAlertVisible).toBe(false)
  // The left side is stopped by now, so the same call counts as a start and is refused.
  act(() => feed.current.playOrPause("left"))
  expect(feed.current.isRunning.left).toBe(false)
  expect(feed.current.conflict.isChronoAlertVisible).toBe(true)
})
