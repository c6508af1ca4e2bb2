/*
 * Tests useTimerNotifications against a real store, with fake timers and a map in place of the
 * platform's notifications. Each test dispatches chronometer actions, lets time pass so that the
 * delayed run can happen, and then looks at which children have a notification in the map.
 */
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import type {
  LocalNotification,
  ShownNotification,
} from "@/platform/notifications/notifications.types"
import { appStateCreators } from "@/store/slices/appState"
import { sleepTimerCreators } from "@/store/slices/sleepTimers"
import { userCreators } from "@/store/slices/user"
import { createStore } from "@/store/store"

import { type TrackerTimerNotification, useTimerNotifications } from "./useTimerNotifications"

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockShown = new Map<string, ShownNotification & Pick<LocalNotification, "chronometer">>()
/**
 * Not set back between tests, so the id "1" belongs to the first notification of the whole run.
 */
let mockLastId = 0
jest.mock("@/platform/notifications/notifications", () => ({
  createNotificationChannel: async () => {},
  getShownNotifications: async () => [...mockShown.values()],
  cancelNotification: async (id: string) => mockShown.delete(id),
  showNotification: async ({ data = {}, chronometer }: LocalNotification) => {
    mockLastId += 1
    const id = String(mockLastId)
    mockShown.set(id, { id, data, chronometer })
    return id
  },
}))

const SLEEP: TrackerTimerNotification = {
  subtype: "childSleep",
  name: "Sleep",
  texts: "JOURNALING.SLEEP.NOTIFICATION",
  getStart: ({ sleepTimers }, childId) =>
    sleepTimers[childId]?.isRunning ? sleepTimers[childId].start : undefined,
}
const START = Date.parse("2026-03-25T03:00:00Z")
const ONE = { childId: 1 }
const TWO = { childId: 2 }

let store: ReturnType<typeof createStore>
/**
 * The async variant also lets promises settle between timers, which the awaited steps of a run
 * need; act applies the renders they cause.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const shown = () => [...mockShown.values()].map(({ data }) => data.childId)

const open = () =>
  renderHook(() => useTimerNotifications(SLEEP), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  })

beforeEach(() => {
  jest.useFakeTimers({ now: START })
  mockShown.clear()
  store = createStore()
  const kid = { firstName: "Léa", sex: "f", birthDay: "2026-01-01" } as const
  const kids = [1, 2].map(id => ({ ...kid, id }))
  store.dispatch(userCreators.userSuccess({ id: 1, kids }))
})
afterEach(() => jest.useRealTimers())

test("each running chronometer has one notification, which leaves out the pauses", async () => {
  open()
  act(() => {
    store.dispatch(sleepTimerCreators.play(ONE))
    store.dispatch(sleepTimerCreators.play(TWO))
    // Child 3 isn't among the user's kids, so its running chronometer gets no notification.
    store.dispatch(sleepTimerCreators.play({ childId: 3 }))
  })
  // A run starts 1000 ms after the last change of a start: nothing is shown after 500 ms, both
  // after 1000.
  await wait(500)
  expect(shown()).toEqual([])
  await wait(500)
  expect(shown()).toEqual([1, 2])
  expect(mockShown.get("1")?.chronometer).toEqual({ since: START, pressId: "Sleep_press" })

  act(() => void store.dispatch(sleepTimerCreators.pause(ONE)))
  await wait(60_000)
  expect(shown()).toEqual([2])
  act(() => void store.dispatch(sleepTimerCreators.play(ONE)))
  await wait(1000)
  // A map keeps the order of insertion, so child 1, removed and shown anew, now comes last.
  expect(shown()).toEqual([2, 1])
  // Child 1 ran for 1 s and paused for 60 s. It resumes at START + 61 s with 1 s on the clock, so
  // it counts from START + 60 s.
  expect([...mockShown.values()][1].chronometer?.since).toBe(START + 60_000)
})

test("a save closes the screen and still takes the notification away", async () => {
  const screen = open()
  act(() => void store.dispatch(sleepTimerCreators.play(ONE)))
  await wait(1000)
  act(() => void store.dispatch(sleepTimerCreators.reset(ONE)))
  // Unmounts while the run is still waiting; it must take place all the same.
  screen.unmount()
  await wait(1000)
  expect(shown()).toEqual([])
})

test("it returns after the app has come to the front, where all notifications go", async () => {
  open()
  act(() => void store.dispatch(sleepTimerCreators.play(ONE)))
  await wait(1000)
  act(() => void store.dispatch(appStateCreators.updateAppState("background")))
  await wait(1000)
  // Stands in for the system, which removed the notifications; only the return to "active"
  // schedules a run that notices.
  mockShown.clear()
  act(() => void store.dispatch(appStateCreators.updateAppState("active")))
  await wait(1000)
  expect(shown()).toEqual([1])
})
