/*
 * Drives the timer reducers directly, without a store, by handing each result to the next action.
 * The reducers take the time from the system clock, so a test moves the faked clock before the
 * action that should see the new time; swapping the two would time the wrong span.
 */
import { getElapsedSeconds, holdsTime } from "@/domain/chronometer"

import { breastfeedTimerCreators, breastfeedTimers } from "./breastfeedTimers"
import { contractionTimer, contractionTimerCreators } from "./contractionTimer"
import { lastContraction, lastContractionCreators } from "./lastContraction"
import { sleepTimerCreators, sleepTimers } from "./sleepTimers"

const MINUTE = 60_000
const left = { childId: 1, side: "left" } as const
const right = { childId: 1, side: "right" } as const

const start = new Date("2025-03-01T22:00:00Z").getTime()

beforeEach(() => jest.useFakeTimers({ now: start }))
afterEach(() => jest.useRealTimers())

/**
 * Takes an offset from the start, not from the previous call: at(10 * MINUTE) and then at(480 *
 * MINUTE) leaves the clock at minute 480.
 */
const at = (milliseconds: number) => jest.setSystemTime(start + milliseconds)

test("a pause counts up to itself, also a night after the last tick, and a resume leaves it out", () => {
  let state = sleepTimers(undefined, sleepTimerCreators.play({ childId: 1 }))
  at(10 * MINUTE)
  state = sleepTimers(state, sleepTimerCreators.setNow({ childId: 1 }))
  at(480 * MINUTE)
  state = sleepTimers(state, sleepTimerCreators.pause({ childId: 1 }))
  expect(getElapsedSeconds(state[1].start, state[1].now)).toBe(480 * 60)
  at(500 * MINUTE)
  state = sleepTimers(state, sleepTimerCreators.play({ childId: 1 }))
  at(501 * MINUTE)
  state = sleepTimers(state, sleepTimerCreators.setNow({ childId: 1 }))
  // The 20 minutes of pause move the start to minute 20, so minute 501 gives 481 minutes, while
  // firstStartDate keeps the real beginning.
  expect(getElapsedSeconds(state[1].start, state[1].now)).toBe(481 * 60)
  expect(state[1].firstStartDate).toBe("2025-03-01T22:00:00.000Z")
  expect(sleepTimers(state, sleepTimerCreators.reset({ childId: 1 }))).toEqual({})
})

test("a slow save keeps what was timed since", () => {
  const { play, pause, settle } = sleepTimerCreators
  let state = sleepTimers(undefined, play({ childId: 1 }))
  at(60 * MINUTE)
  state = sleepTimers(state, pause({ childId: 1 }))
  // The timer as it was when the save began, with 60 minutes on it; settle later takes just that
  // much away.
  const saved = state[1]
  expect(sleepTimers(state, settle({ childId: 1, saved }))).toEqual({})

  at(61 * MINUTE)
  const resumed = sleepTimers(state, play({ childId: 1 }))
  at(63 * MINUTE)
  const rest = sleepTimers(resumed, settle({ childId: 1, saved }))
  // Resuming at minute 61 puts the start at minute 1; settling the 60 saved minutes moves it to
  // minute 61, so 2 minutes are left at minute 63.
  expect(rest[1]).toMatchObject({ isRunning: true, start: start + 61 * MINUTE })
  expect(rest[1].firstStartDate).toBe(new Date(start + 61 * MINUTE).toISOString())

  const another = sleepTimers({}, play({ childId: 1 }))
  // A timer begun at minute 63 isn't the saved one, so settling leaves it whole.
  expect(sleepTimers(another, settle({ childId: 1, saved }))).toEqual(another)
})

test("each breast has its own time", () => {
  let state = breastfeedTimers(undefined, breastfeedTimerCreators.play(left))
  at(30_000)
  state = breastfeedTimers(state, breastfeedTimerCreators.pause(left))
  state = breastfeedTimers(state, breastfeedTimerCreators.play(right))
  at(45_000)
  state = breastfeedTimers(state, breastfeedTimerCreators.setNow(right))
  // The right side's tick at 45 seconds must not reach the left one, which stopped at 30.
  expect(state[1].left).toMatchObject({ isRunning: false, now: start + 30_000 })
  expect(state[1].right).toMatchObject({ isRunning: true, start: start + 30_000 })
  state = breastfeedTimers(state, breastfeedTimerCreators.reset(right))
  expect(Object.keys(state[1])).toEqual(["left"])
  // toBe asks for the same object: pausing a side that has no timer changes nothing.
  expect(breastfeedTimers(state, breastfeedTimerCreators.pause(right))).toBe(state)
})

test("a chronometer is in use once it holds more than a second", () => {
  expect([1000, 1001].map(now => holdsTime({ start: 0, now }))).toEqual([false, true])
  expect(holdsTime(undefined)).toBe(false)
})

test("the contraction's chronometer goes on after a pause", () => {
  let state = contractionTimer(undefined, contractionTimerCreators.play())
  at(20_000)
  state = contractionTimer(state, contractionTimerCreators.pause())
  at(50_000)
  state = contractionTimer(state, contractionTimerCreators.play())
  // 20 seconds were timed before the pause, so the start lands 20 seconds before the resume at
  // second 50.
  expect(state).toEqual({
    start: start + 30_000,
    now: start + 50_000,
    isRunning: true,
    lastPaused: null,
  })
})

test("a contraction is taken up after the app was closed, but not hours later", () => {
  const running = contractionTimer(undefined, contractionTimerCreators.open())
  at(5 * MINUTE)
  expect(contractionTimer(running, contractionTimerCreators.open())).toBe(running)
  at(120 * MINUTE)
  expect(contractionTimer(running, contractionTimerCreators.open())).toMatchObject({
    start: start + 120 * MINUTE,
    isRunning: true,
  })
})

test("a contraction session stays open for an hour after its last contraction", () => {
  const session = { id: 1, pregnancyId: 7, date: "", contractions: [] }
  const state = lastContraction(undefined, lastContractionCreators.saveSession(session))
  at(60 * MINUTE)
  // Exactly 60 minutes is still open; one millisecond more closes the session.
  expect(lastContraction(state, lastContractionCreators.checkSession())).toBe(state)
  at(60 * MINUTE + 1)
  expect(
    lastContraction(state, lastContractionCreators.checkSession()).contractionSession,
  ).toBeNull()
})
