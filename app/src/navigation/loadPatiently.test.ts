/*
 * Checks that a failed load is tried again only after its pause and a report that the network is
 * there, and that a load that keeps failing rejects in the end. The mocked listener hands its
 * callback to `tellReachability`, so that a test can play the network, while fake timers skip the
 * pauses.
 */
import { onReachabilityChange } from "@/platform/device/reachability"

import { loadPatiently } from "./loadPatiently"

jest.mock("@/platform/device/reachability", () => ({ onReachabilityChange: jest.fn() }))

const HOUR = 3_600_000
const stopListening = jest.fn()
let tellReachability = (_: boolean) => {}

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(onReachabilityChange).mockImplementation(listener => {
    tellReachability = listener
    return stopListening
  })
})
afterEach(() => jest.useRealTimers())

test("waits as long as the network is gone", async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue("screen")
  const loaded = loadPatiently(load)
  await jest.advanceTimersByTimeAsync(HOUR)
  tellReachability(false)
  await jest.advanceTimersByTimeAsync(HOUR)
  expect(load).toHaveBeenCalledTimes(1)
  tellReachability(true)
  await expect(loaded).resolves.toBe("screen")
  expect(stopListening).toHaveBeenCalled()
})

test("gives up on code that is gone although the network is there", async () => {
  // Reports the network a microtask later, as `waitForNetwork` calls `stop` in its callback, and
  // `stop` has no value until `onReachabilityChange` has returned.
  jest.mocked(onReachabilityChange).mockImplementation(listener => {
    void Promise.resolve().then(() => listener(true))
    return stopListening
  })
  const load = jest.fn().mockRejectedValue(new Error("not found"))
  // The rejection is expected before the clock moves, so that it never goes unhandled. The four
  // pauses take 1 + 2 + 3 + 4 = 10 seconds, well within the hour.
  const loaded = expect(loadPatiently(load)).rejects.toThrow("not found")
  await jest.advanceTimersByTimeAsync(HOUR)
  await loaded
})
