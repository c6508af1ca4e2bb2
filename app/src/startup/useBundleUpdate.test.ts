/*
 * Runs the hook on a fake clock with the update service and the app state mocked, so that each
 * test sets how long a download lasts and when the app is left. The tests follow the phases
 * through the returned flags, from the first check to the restart or back to idle.
 */
import { act, renderHook } from "@testing-library/react-native"

import { onAppStateChange } from "@/platform/device/appState"
import { applyUpdate, checkForUpdate, fetchUpdate } from "@/platform/start/scriptUpdates"

import { useBundleUpdate } from "./useBundleUpdate"

jest.mock("@/platform/device/appState", () => ({ onAppStateChange: jest.fn(() => () => {}) }))
jest.mock("@/platform/start/scriptUpdates", () => ({
  canUpdateScript: true,
  checkForUpdate: jest.fn(async () => true),
  fetchUpdate: jest.fn(async () => true),
  applyUpdate: jest.fn(async () => {}),
}))
jest.mock("@/store/store", () => ({ flushStore: jest.fn(async () => {}) }))

const MINUTE = 60_000

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

/** Makes the download take this long. */
const fetchWithin = (milliseconds: number) =>
  jest
    .mocked(fetchUpdate)
    .mockImplementation(() => new Promise(done => setTimeout(done, milliseconds, true)))

const start = () =>
  renderHook((isAnimating: boolean) => useBundleUpdate({ isAnimating }), { initialProps: false })

beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded calls but keeps implementations, so a duration set by fetchWithin stays
  // until it is set again.
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test("an update is applied once the splash stands still", async () => {
  fetchWithin(500)
  const { result, rerender } = start()
  expect(result.current).toMatchObject({ isCheckingForUpdate: true, isLoading: false })
  await pass(0)
  expect(result.current).toMatchObject({ isCheckingForUpdate: false, isLoading: true })
  // The download ends at 500 ms while the splash moves: isLoading stays true in the fetched phase,
  // and only isAnimating holds shouldReload back.
  rerender(true)
  await pass(500)
  expect(result.current).toMatchObject({ isLoading: true, shouldReload: false })
  rerender(false)
  expect(result.current.shouldReload).toBe(true)
  await act(async () => result.current.onReloadReady())
  expect(applyUpdate).toHaveBeenCalledTimes(1)
})

test("an app in use isn't restarted, neither at the start nor after a long absence", async () => {
  fetchWithin(6000)
  const { result } = start()
  // Ready at 0 and loaded at 6000 ms is past the limit of 5000, so the new script waits for the
  // next start.
  result.current.isReady.current = Date.now()
  await pass(6000)
  expect(result.current).toMatchObject({ isLoading: false, shouldReload: false })

  const tell = jest.mocked(onAppStateChange).mock.lastCall?.[0]
  const leaveFor = async (minutes: number) => {
    tell?.("background")
    await pass(minutes * MINUTE)
    act(() => tell?.("active"))
  }
  await leaveFor(29)
  expect(checkForUpdate).toHaveBeenCalledTimes(1)
  // 29 minutes stay under the limit of 30 and 31 exceed it. Each return forgets the time of
  // leaving, so absences don't add up.
  await leaveFor(31)
  expect(checkForUpdate).toHaveBeenCalledTimes(2)
  await pass(6000)
  expect(result.current).toMatchObject({ isLoading: false, shouldReload: false })
})

test("a check that fails or hangs leaves the app as it is", async () => {
  jest.mocked(checkForUpdate).mockRejectedValueOnce(new Error("No service"))
  const failed = start()
  await pass(0)
  expect(failed.result.current).toMatchObject({ isCheckingForUpdate: false, isLoading: false })
  // This promise never settles; only the limit of 900,000 ms, the 15 minutes passed below, ends
  // the checking phase.
  jest.mocked(checkForUpdate).mockReturnValueOnce(new Promise(() => {}))
  const hanging = start()
  await pass(15 * MINUTE)
  expect(hanging.result.current.isCheckingForUpdate).toBe(false)
})
