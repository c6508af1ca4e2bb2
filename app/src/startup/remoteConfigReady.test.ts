/*
 * Tests the race between the fetch and the two-second limit under fake timers. start records when
 * the promise resolves, tell plays the reachability service, and pass moves the clock while
 * promise callbacks get their turn. The fetch is mocked to fail after 700 ms, which shows that a
 * failure opens the app too.
 */
import { onReachabilityChange } from "@/platform/device/reachability"
import { bootstrapRemoteConfig, installRemoteConfig } from "@/store/slices/remoteConfig"

import { whenRemoteConfigIsReady } from "./remoteConfigReady"

jest.mock("@/platform/device/reachability", () => ({
  onReachabilityChange: jest.fn(() => () => {}),
}))
jest.mock("@/store/slices/remoteConfig", () => ({
  installRemoteConfig: jest.fn(),
  bootstrapRemoteConfig: jest.fn(
    () => new Promise((_, fail) => setTimeout(fail, 700, new Error("No service"))),
  ),
}))

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)
const start = () => {
  const ready = jest.fn()
  void whenRemoteConfigIsReady().then(ready)
  return ready
}
/**
 * Uses the latest registration, since each start adds its own listener.
 */
const tell = (isConnected: boolean) =>
  jest.mocked(onReachabilityChange).mock.lastCall?.[0](isConnected)

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test("a connected start waits for the fetch, whatever its end", async () => {
  const ready = start()
  expect(installRemoteConfig).toHaveBeenCalledTimes(1)
  tell(true)
  await pass(690)
  expect(ready).not.toHaveBeenCalled()
  // 690 + 20 = 710 ms: past the failure at 700 and well short of the limit.
  await pass(20)
  expect(ready).toHaveBeenCalled()
})

test("without a connection the app opens after two seconds, and the fetch follows once", async () => {
  const ready = start()
  tell(false)
  await pass(1990)
  expect(ready).not.toHaveBeenCalled()
  await pass(20)
  expect(ready).toHaveBeenCalled()
  expect(bootstrapRemoteConfig).not.toHaveBeenCalled()
  // The second true finds isFetching set, so no other fetch starts.
  for (const isConnected of [true, false, true]) tell(isConnected)
  await pass(1000)
  expect(bootstrapRemoteConfig).toHaveBeenCalledTimes(1)
})
