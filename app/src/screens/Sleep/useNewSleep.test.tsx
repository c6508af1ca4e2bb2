/*
 * Runs the hook for a new sleep against a store of its own for each test and a fake clock that
 * starts at 13:00. The tests press play and pause, choose times, and then check the times, whether
 * they can be saved and what is left in the timers. The timer lives in the store, so a nap can be
 * timed before the hook is mounted.
 */
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import { breastfeedTimerCreators } from "@/store/slices/breastfeedTimers"
import { sleepTimerCreators } from "@/store/slices/sleepTimers"
import { createStore } from "@/store/store"

import { useNewSleep } from "./useNewSleep"

const CHILD = { childId: 7 }
const MINUTE = 60_000
const at = (time: string) => Date.parse(`2026-03-25T${time}:00`)

let store: ReturnType<typeof createStore>

/**
 * With forgottenAt the hook opens at that time instead of with the timed nap. The result is a live
 * reference, so current has to be read again after each act.
 */
const open = (forgottenAt?: number) => {
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  return renderHook(() => useNewSleep(CHILD.childId, forgottenAt), { wrapper }).result
}
/**
 * Lets the timers tick on the way, unlike setSystemTime, which only moves the clock.
 */
const wait = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * MINUTE))
/** From 13:00 to 13:45. */
const timeNap = () => {
  store.dispatch(sleepTimerCreators.play(CHILD))
  jest.setSystemTime(at("13:45"))
  store.dispatch(sleepTimerCreators.pause(CHILD))
}

beforeEach(() => {
  jest.useFakeTimers({ now: at("13:00") })
  store = createStore()
})
afterEach(() => jest.useRealTimers())

test("a nap that was paused and left is saved as it was timed, hours later", () => {
  timeNap()
  // The end has to stay at the pause: the time from 13:45 to 16:00 is no part of the nap.
  jest.setSystemTime(at("16:00"))
  const sleep = open()
  const nap = { start: at("13:00"), end: at("13:45"), canSave: true, input: "timer" }
  expect(sleep.current).toMatchObject(nap)
  act(() => sleep.current.clearTimer())
  expect(store.getState().sleepTimers).toEqual({})
})

test("a sleep begins with the press on play and ends with the one on pause", () => {
  const sleep = open()
  // Ten minutes pass before play, so that a start at 13:10 can be told from the time of opening.
  wait(10)
  act(() => sleep.current.playOrPause())
  jest.setSystemTime(at("15:10"))
  // A running sleep can't be saved before it is paused.
  expect(sleep.current.canSave).toBe(false)
  // A locked phone sends no ticks.
  act(() => sleep.current.playOrPause())
  expect(sleep.current).toMatchObject({ start: at("13:10"), end: at("15:10"), canSave: true })

  act(() => sleep.current.chooseStart(at("13:30")))
  expect(sleep.current).toMatchObject({ start: at("13:30"), end: at("15:10") })
  // A start after the end takes the end along, and the resulting sleep of no length can't be
  // saved.
  act(() => sleep.current.chooseStart(at("15:30")))
  expect(sleep.current).toMatchObject({ start: at("15:30"), end: at("15:30"), canSave: false })
})

test("correcting the start of a running sleep doesn't move its end", () => {
  const sleep = open()
  act(() => sleep.current.playOrPause())
  wait(45)
  act(() => sleep.current.chooseStart(at("12:30")))
  // From 12:30 to 13:45 makes 75 minutes: the correction adds half an hour to the 45 that were
  // timed.
  expect(sleep.current).toMatchObject({ start: at("12:30"), end: at("13:45"), seconds: 75 * 60 })
  wait(15)
  act(() => sleep.current.playOrPause())
  expect(sleep.current).toMatchObject({ start: at("12:30"), end: at("14:00"), canSave: true })
})

test("a reset leaves the times in the fields, and what is entered there is no timed sleep", () => {
  timeNap()
  const sleep = open()
  act(() => sleep.current.reset())
  expect(sleep.current).toMatchObject({ start: at("13:00"), end: at("13:45"), input: "manual" })
  // The clock still stands at 13:45. Play begins a new sleep there and doesn't take over the 13:00
  // left in the field.
  act(() => sleep.current.playOrPause())
  expect(sleep.current).toMatchObject({ start: at("13:45"), end: at("13:45") })
})

test("a forgotten nap leaves the timed one alone, until the parent takes that up", () => {
  timeNap()
  const before = store.getState().sleepTimers
  const sleep = open(at("09:00"))
  expect(sleep.current).toMatchObject({ start: at("09:00"), end: at("09:00"), canSave: false })
  act(() => sleep.current.chooseEnd(at("10:00")))
  expect(sleep.current).toMatchObject({ canSave: true, input: "manual" })
  // Clearing after a manual entry must not touch the nap that the store still holds.
  act(() => sleep.current.clearTimer())
  expect(store.getState().sleepTimers).toEqual(before)

  // Play drops the entered times and resumes the timed nap. No time has passed since its pause, so
  // it still ends at 13:45.
  act(() => sleep.current.playOrPause())
  expect(sleep.current).toMatchObject({ start: at("13:00"), end: at("13:45"), isRunning: true })
})

test("while the child drinks a sleep can be paused, but not started", () => {
  const sleep = open()
  act(() => sleep.current.playOrPause())
  // The void keeps the dispatched result from act, which expects its callback to return nothing or
  // a promise.
  act(() => void store.dispatch(breastfeedTimerCreators.play({ ...CHILD, side: "left" })))
  act(() => sleep.current.playOrPause())
  expect(sleep.current.isRunning).toBe(false)
  expect(sleep.current.conflict.isChronoAlertVisible).toBe(false)
  // Going on after a pause counts as a start, so it is refused with an alert, whereas the pause
  // before went through without one.
  act(() => sleep.current.playOrPause())
  expect(sleep.current.isRunning).toBe(false)
  expect(sleep.current.conflict.isChronoAlertVisible).toBe(true)
})
