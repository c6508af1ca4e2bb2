/*
 * Drives the query client with made-up failures and checks its retries, alerts, reports and
 * messages to the user. Each test gets a new store and client, and `settle` runs one query to its
 * end. Time is faked, so pauses and alert delays pass only when a test moves the clock.
 */
import { captureException, captureMessage } from "@/platform/vendors/crashReporting"
import { createStore } from "@/store/store"

import { ApiError } from "./errors"
import { connectMutationFailures, createQueryClient, getQueryClient } from "./queryClient"
import { retryNow } from "./useRetry"

jest.mock("@/platform/vendors/crashReporting", () => ({
  captureException: jest.fn(),
  captureMessage: jest.fn(),
}))

// `getQueryClient` registers this listener with the online manager; the empty mock keeps the
// device's network state out of the tests.
jest.mock("@/platform/device/reachability", () => ({ onReachabilityChange: jest.fn() }))
// Returns the key itself, so the tests can compare keys instead of translated texts.
jest.mock("@/translations/i18n", () => ({ deprecatedT: (key: string) => key }))

const MAIN = "https://main.example"
const CONTENT = "https://content.example"
const LOST = { name: "AxiosError", code: "ERR_NETWORK", message: "Network Error" }

/**
 * Has the shape of the response that `send` throws: the status lies on the failure itself, and the
 * base address tells the alerts which server it was.
 */
const refuse = (status: number, baseURL = MAIN, message?: string) => ({
  status,
  data: { message },
  config: { baseURL, url: "/apifo/data?secret=1" },
  request: {},
})

let store: ReturnType<typeof createStore>
let client: ReturnType<typeof createQueryClient>
let count = 0

/** Runs a query that settles with a failure, or with an answer, and counts its attempts. */
const settle = async ({ error, data = {} }: { error?: unknown; data?: unknown }) => {
  let attempts = 0
  const queryFn = async () => {
    attempts++
    if (error) throw error
    return data
  }
  // The counter gives each query its own key; otherwise a fresh answer in the cache could be
  // returned without an attempt. The failure is caught before the clock moves, so it is never left
  // unhandled.
  const settled = client
    .fetchQuery({ queryKey: ["data", count++], queryFn, retryDelay: 0 })
    .catch(() => {})
  // Even a retry delay of 0 goes through a timer. Ten milliseconds are enough for all attempts and
  // far too few for an alert.
  await jest.advanceTimersByTimeAsync(10)
  await settled
  return attempts
}

const wait = (time: number) => jest.advanceTimersByTimeAsync(time)
const getAlerts = () => store.getState().apiError

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(captureException).mockClear()
  jest.mocked(captureMessage).mockClear()
  store = createStore()
  client = createQueryClient(store.dispatch)
})

afterEach(() => {
  client.clear()
  jest.useRealTimers()
})

// Only this test calls `getQueryClient`. The client is kept in a module variable, so the call
// without a store has to come first.
test("the one client needs a store at first and keeps it", () => {
  expect(() => getQueryClient()).toThrow("Store is required to initialize queryClient")
  const first = getQueryClient(store)
  expect(getQueryClient(createStore())).toBe(first)
})

// Four attempts are the first one and three retries. The 0 stands for a lost network, which has no
// status.
test.each([
  [400, 1],
  [401, 1],
  [403, 1],
  [404, 1],
  [429, 1],
  [409, 4],
  [500, 4],
  [0, 4],
])("a failure with the status %i is tried %i times", async (status, attempts) => {
  expect(await settle({ error: status ? refuse(status) : LOST })).toBe(attempts)
})

describe("the alert 'no connection'", () => {
  test.each([
    ["a lost network", LOST, true],
    ["a time-out", { message: "timeout", code: "ECONNABORTED" }, true],
    ["the phone's own error", new TypeError("Network request failed"), true],
    ["a fault in the app", new TypeError("undefined is not a function"), false],
    ["a cancellation", { name: "CanceledError", code: "ERR_CANCELED", message: "canceled" }, false],
    ["a refusal", refuse(503), false],
  ])("after %s: %s", async (_name, error, isShown) => {
    await settle({ error })
    // Still hidden, as the delay of a second has only just begun.
    expect(getAlerts().noNetwork).toBe(false)
    await wait(1000)
    expect(getAlerts().noNetwork).toBe(isShown)
  })

  test("is called off and cleared by any answer", async () => {
    await settle({ error: LOST })
    // A 404 is a refusal, but it proves that the network works.
    await settle({ error: refuse(404) })
    await wait(1000)
    expect(getAlerts().noNetwork).toBe(false)
    await settle({ error: LOST })
    await wait(1000)
    await settle({ data: { status: 200 } })
    expect(getAlerts().noNetwork).toBe(false)
  })
})

// The second 502 restarts the main server's delay at about 510 ms. At 1430 ms nothing is shown
// yet, though the first delay would have ended near 1000. The 404 then calls off the other
// server's alert, and 100 ms later only the main server's appears.
test("the alert 'being updated' stands for each server, a second after its last 502", async () => {
  await settle({ error: refuse(502) })
  await wait(500)
  await settle({ error: refuse(502) })
  await settle({ error: refuse(502, CONTENT) })
  await wait(900)
  expect(getAlerts().badGateway).toEqual({})
  await settle({ error: refuse(404, CONTENT) })
  await wait(100)
  expect(getAlerts().badGateway).toEqual({ [MAIN]: true })
  // This answer names no base address, so it can't clear the alert of any server.
  await settle({ data: { status: 200 } })
  expect(getAlerts().badGateway).toEqual({ [MAIN]: true })
  await settle({ error: refuse(404) })
  expect(getAlerts().badGateway).toEqual({ [MAIN]: false })
})

test("reports tell what can be mended, and nothing of lost networks and refused requests", async () => {
  // The lost network and the ApiError are dropped at once; the 404 and the "Canceled" message only
  // when the answer is looked at.
  for (const error of [LOST, refuse(404), refuse(500, MAIN, "Canceled"), new ApiError()])
    await settle({ error })
  expect(captureMessage).not.toHaveBeenCalled()
  expect(captureException).not.toHaveBeenCalled()

  await settle({ error: refuse(500) })
  expect(captureMessage).toHaveBeenCalledWith(
    "500 while calling /apifo/data",
    expect.objectContaining({ level: "error" }),
  )
  const fault = new TypeError("undefined is not a function")
  await settle({ error: fault })
  expect(captureException).toHaveBeenCalledWith(fault)
})

describe("a failed write", () => {
  // Builds the mutation directly in the cache, without a component. It runs with undefined
  // variables, so a 404 is not taken for a record deleted by somebody else.
  const save = (error: unknown, failureMessage?: string | false) =>
    client
      .getMutationCache()
      .build(client, {
        mutationFn: async () => {
          throw error
        },
        meta: { failureMessage },
      })
      .execute(undefined)
      .catch(() => {})

  // A lost network outranks the feature's own text, an undefined text falls back to the general
  // one, and false silences the message.
  test.each([
    ["as a lost network", LOST, "GLOBAL.OWN_TEXT", ["API_ERROR.NO_NETWORK.MSG"]],
    ["whatever the status", refuse(404), undefined, ["GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR"]],
    ["with the feature's own", refuse(500), "GLOBAL.OWN_TEXT", ["GLOBAL.OWN_TEXT"]],
    ["not at all in the background", refuse(500), false as const, []],
  ])("is told %s", async (_name, error, failureMessage, told) => {
    const texts: string[] = []
    connectMutationFailures(text => texts.push(text))
    await save(error, failureMessage)
    expect(texts).toEqual(told)
  })

  test("isn't told to the next user", async () => {
    const showFailure = jest.fn()
    connectMutationFailures(showFailure)
    const saving = save(refuse(500))
    // Must run while the write is still under way: the error handler tells the user only if the
    // mutation is still in the cache.
    client.clear()
    await saving
    expect(showFailure).not.toHaveBeenCalled()
  })
})

test("whoever asks to retry doesn't wait for the pause between two attempts", async () => {
  let isOnline = false
  const queryFn = jest.fn(async () => {
    if (!isOnline) throw LOST
    return "here"
  })
  // Not awaited yet: the clock never gets as far as the 60 seconds, so only `retryNow` can start
  // the second attempt.
  const answer = client.fetchQuery({ queryKey: ["lost"], queryFn, retryDelay: 60_000 })
  await wait(10)
  isOnline = true
  retryNow(client)
  await expect(answer).resolves.toBe("here")
  expect(queryFn).toHaveBeenCalledTimes(2)
})
