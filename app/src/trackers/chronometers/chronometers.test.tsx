/*
 * Checks the sleep, breastfeeding and contraction chronometers through their hooks, with a real
 * store and a fake clock. Their seconds have to come from the clock and not from counted ticks,
 * because a phone that sleeps sends none. The tests therefore move time in two ways: `wait` fires
 * the timers on its way, while `jest.setSystemTime` changes only the clock.
 */
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import { breastfeedTimerCreators } from "@/store/slices/breastfeedTimers"
import { contractionTimerCreators } from "@/store/slices/contractionTimer"
import { lastContractionCreators } from "@/store/slices/lastContraction"
import { sleepTimerCreators } from "@/store/slices/sleepTimers"
import { createStore } from "@/store/store"

import { useBreastfeedTimer, useHasCurrentBreastfeed } from "./useBreastfeedTimer"
import { useContractionTimer } from "./useContractionTimer"
import { useSleepTimer } from "./useSleepTimer"
import { useValidateLastContraction } from "./useValidateLastContraction"

const CHILD = 42
const MINUTE = 60_000
const EVENING = new Date("2025-03-01T22:00:00Z").getTime()

let store: ReturnType<typeof createStore>

beforeEach(() => {
  // The clock has to be set before anything starts, as the expected start dates are counted from
  // this evening.
  jest.useFakeTimers({ now: EVENING })
  store = createStore()
})
// Gives the real timers back, so that the fake clock doesn't outlast a test.
afterEach(() => jest.useRealTimers())

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
const show = <Result,>(hook: () => Result) => renderHook(hook, { wrapper })
/**
 * `act` lets React apply the updates that the ticks cause before the test reads the result.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))

test.each([
  ["a sleep", sleepTimerCreators.play({ childId: CHILD }), () => useSleepTimer(CHILD)],
  [
    "a breastfeed",
    breastfeedTimerCreators.play({ childId: CHILD, side: "right" }),
    () => {
      // Picks the right side, so that the result has the same shape as that of the other two
      // hooks.
      const { seconds, isRunning, handlePlayPause } = useBreastfeedTimer(CHILD)
      return { seconds: seconds.right, isRunning: isRunning.right, handlePlayPause }
    },
  ],
  ["a contraction", contractionTimerCreators.play(), useContractionTimer],
])(
  "%s shows the whole night at once when the app comes back, and a pause keeps it",
  (_, play, useTimer) => {
    // Started in the store before the hook is shown, like a chronometer that ran on while the app
    // was closed. The first render must already show 480 minutes, without waiting for a tick.
    store.dispatch(play)
    jest.setSystemTime(EVENING + 480 * MINUTE)
    const { result } = show(useTimer)
    expect(result.current).toMatchObject({ seconds: 480 * 60, isRunning: true })

    // A phone that slept again sends no ticks meanwhile.
    jest.setSystemTime(EVENING + 500 * MINUTE)
    // The last time shown was 480 minutes. The pause has to read the clock again to store 500, or
    // 20 minutes would be lost.
    act(() => void result.current.handlePlayPause())
    expect(result.current).toMatchObject({ seconds: 500 * 60, isRunning: false })
  },
)

test("a running chronometer ticks until its screen goes away", () => {
  const { result, unmount } = show(() => useSleepTimer(CHILD))
  // Before the first press the start date is simply the present time.
  expect(result.current).toMatchObject({
    seconds: 0,
    isRunning: false,
    firstStartDate: "2025-03-01T22:00:00.000Z",
  })
  act(() => void result.current.handlePlayPause())
  wait(2000)
  expect(result.current.seconds).toBe(2)
  unmount()
  // A timer left behind would go on ticking for a screen that is gone.
  expect(jest.getTimerCount()).toBe(0)
})

test("a press on the other breast switches over and keeps the first one's time", () => {
  const { result } = show(() => ({
    ...useBreastfeedTimer(CHILD),
    isCurrent: useHasCurrentBreastfeed(CHILD),
  }))
  expect(result.current.isCurrent).toBe(false)
  // Without a side, and with nothing measured yet, the press starts the left one.
  act(() => result.current.handlePlayPause())
  wait(30_000)
  // One press does two things: it stops the left side at 30 seconds and starts the right one,
  // whose 5 seconds count from there.
  act(() => result.current.handlePlayPause("right"))
  wait(5000)
  expect(result.current).toMatchObject({
    seconds: { left: 30, right: 5 },
    isRunning: { left: false, right: true },
    firstStartDate: "2025-03-01T22:00:00.000Z",
    hasValue: true,
    isCurrent: true,
  })

  // Without a side, a press stops the one that runs.
  act(() => result.current.handlePlayPause())
  // With the left side's time gone, the first start is that of the right side, 30 seconds after
  // the evening began.
  act(() => void result.current.handleReset("left"))
  expect(result.current).toMatchObject({
    seconds: { left: 0, right: 5 },
    isRunning: { left: false, right: false },
    firstStartDate: "2025-03-01T22:00:30.000Z",
  })
})

test("an open contraction session closes on screen an hour after its last contraction", () => {
  const session = { id: 1, pregnancyId: 7, date: "", contractions: [] }
  store.dispatch(lastContractionCreators.saveSession(session))
  const { result } = show(useValidateLastContraction)
  // At exactly 60 minutes the session is still open; it has to be gone by the end of the next one.
  // The hook is never rendered again by hand, so it has to notice this by itself.
  wait(60 * MINUTE)
  expect(result.current).toEqual(session)
  wait(MINUTE)
  expect(result.current).toBeNull()
})
