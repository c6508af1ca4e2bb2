/*
 * Drives the hook by a fake clock and by hand-sent connection changes. The mocked fetch fails
 * after 700 ms, which shows that a failed fetch opens the app just as a successful one would.
 */
import { act, renderHook } from "@testing-library/react-native"

import { onReachabilityChange } from "@/platform/reachability"
import { bootstrapRemoteConfig, installRemoteConfig } from "@/store/remoteConfig"

import { useRemoteConfigReady } from "./useRemoteConfigReady"

jest.mock("@/platform/reachability", () => ({ onReachabilityChange: jest.fn(() => () => {}) }))
jest.mock("@/store/remoteConfig", () => ({
  installRemoteConfig: jest.fn(),
  bootstrapRemoteConfig: jest.fn(
    () => new Promise((_, fail) => setTimeout(fail, 700, new Error("No service"))),
  ),
}))

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const tell = (isConnected: boolean) =>
  jest.mocked(onReachabilityChange).mock.lastCall?.[0](isConnected)

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test("a connected start waits for the fetch, whatever its end", async () => {
  const { result } = renderHook(useRemoteConfigReady)
  expect(installRemoteConfig).toHaveBeenCalledTimes(1)
  // Being connected cancels the timer of two seconds, so readiness now hangs on the fetch alone:
  // still false at 690 ms, true at 710.
  tell(true)
  await pass(690)
  expect(result.current).toBe(false)
  await pass(20)
  expect(result.current).toBe(true)
})

test("without a connection the app opens after two seconds, and the fetch follows once", async () => {
  const { result } = renderHook(useRemoteConfigReady)
  // Being offline leaves that timer running, which makes the hook ready between 1990 and 2010 ms
  // without a fetch.
  tell(false)
  await pass(1990)
  expect(result.current).toBe(false)
  await pass(20)
  expect(result.current).toBe(true)
  expect(bootstrapRemoteConfig).not.toHaveBeenCalled()
  // The first true starts the fetch; the later one is ignored, as the hook never resets its
  // fetching flag.
  for (const isConnected of [true, false, true]) tell(isConnected)
  await pass(1000)
  expect(bootstrapRemoteConfig).toHaveBeenCalledTimes(1)
})
