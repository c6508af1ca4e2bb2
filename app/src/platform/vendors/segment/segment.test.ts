/*
 * Checks two parts of the Segment setup without a phone: which flush policies the client holds as
 * the network and limits change, and what the error handler does with each kind of error. The real
 * policies run against a small fake client, and fake timers show whether a policy still has one
 * running.
 */
import { ErrorType, SegmentError } from "@segment/analytics-react-native"

import { captureException } from "../crashReporting"
import { createErrorHandler } from "./errorHandler"
import { flushNormally, flushRarely, INITIAL_FLUSH_POLICIES, pauseFlushing } from "./flushPolicies"

// Only the client's storage is replaced, as it needs a phone.
jest.mock("@segment/sovran-react-native", () => ({
  createStore: () => ({}),
  registerBridgeStore: () => {},
}))
jest.mock("../crashReporting", () => ({ captureException: jest.fn() }))

beforeEach(() => {
  // Set before each test, so that timers started in it are fake. The mocks are shared between
  // tests, so their counts have to start at zero.
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

type Policies = typeof INITIAL_FLUSH_POLICIES

test("offline nothing leaves by count or time; being limited lasts until the network is back", () => {
  let policies: Policies = [...INITIAL_FLUSH_POLICIES]
  const client = {
    addFlushPolicy: (...added: Policies) => {
      policies = [...policies, ...added]
    },
    removeFlushPolicy: (...removed: Policies) => {
      // Resetting starts a policy's timer again, as removal from the real client does. Without
      // this line the check for zero timers would pass even if the policies were never ended.
      for (const policy of removed) policy.reset()
      policies = policies.filter(policy => !removed.includes(policy))
    },
  }
  // The start policy comes first in the list; the rest are the normal pair.
  const [start, ...normal] = INITIAL_FLUSH_POLICIES

  pauseFlushing(client)
  expect(policies).toEqual([start])
  expect(jest.getTimerCount()).toBe(0)

  // The limit arrives first, then the network goes: pausing takes away only the normal pair.
  flushRarely(client)
  pauseFlushing(client)
  // Three are the start policy and the limited pair of count and timer.
  expect(policies).toHaveLength(3)
  expect(policies).not.toEqual(expect.arrayContaining(normal))

  // Stands for the network coming back, which also ends the limit.
  flushNormally(client)
  expect(policies).toEqual([start, ...normal])
})

describe("an error of the pipeline", () => {
  const actions = { slowDown: jest.fn(), restart: jest.fn() }
  const failedStart = new SegmentError(
    ErrorType.InitializationError,
    "Client did not initialize correctly",
  )

  test.each([
    ["slows it down", ErrorType.NetworkServerLimited, "", 1, 0],
    ["is ignored without a network", ErrorType.NetworkUnknown, "", 0, 0],
    [
      "is ignored on a slow queue",
      ErrorType.InitializationError,
      "Queue restoration timeout",
      0,
      0,
    ],
    ["is reported on another start failure", ErrorType.InitializationError, "broken", 0, 1],
    ["is reported otherwise", ErrorType.PluginError, "", 0, 1],
  ])("%s", (_, type, message, slowDowns, reports) => {
    // A new handler for each row, so no retry count carries over.
    createErrorHandler(actions)(new SegmentError(type, message))
    expect(actions.slowDown).toHaveBeenCalledTimes(slowDowns)
    expect(captureException).toHaveBeenCalledTimes(reports)
  })

  test("at the start leads to three more starts, then to a report", () => {
    const handle = createErrorHandler(actions)
    for (const [attempt, delay] of [5000, 10_000, 15_000].entries()) {
      // The second call comes while a retry is waiting, so it must not use up an attempt or be
      // reported.
      handle(failedStart)
      handle(failedStart)
      // Stops one millisecond short of the delay. In the second round 9,999 ms leave the count at
      // 1, and the next one makes it 2.
      jest.advanceTimersByTime(delay - 1)
      expect(actions.restart).toHaveBeenCalledTimes(attempt)
      jest.advanceTimersByTime(1)
      expect(actions.restart).toHaveBeenCalledTimes(attempt + 1)
    }
    expect(captureException).not.toHaveBeenCalled()
    // The three retries are used up, so this fourth failure is reported.
    handle(failedStart)
    expect(captureException).toHaveBeenCalledTimes(1)
  })
})
