/*
 * Checks what happens between a link's arrival and its routing: the payment check, the delay that
 * joins bursts, and the storing of campaign fields. Payments and the router are mocked, but the
 * store is real, so the campaign is read from its state.
 */
import { captureException } from "@/platform/vendors/crashReporting"
import { handleURLCallback } from "@/platform/vendors/payments"
import { resetAll } from "@/store/resetAll"
import { store } from "@/store/store"

import { handleIncomingLink } from "./incomingLinks"
import { handleDynamicLinks } from "./linkRouter"

jest.mock("@/platform/vendors/payments", () => ({ handleURLCallback: jest.fn(async () => false) }))
jest.mock("@/platform/vendors/crashReporting", () => ({ captureException: jest.fn() }))
jest.mock("./linkRouter", () => ({ handleDynamicLinks: jest.fn() }))

const LINK = "https://link.qel.example/tip"

beforeEach(() => {
  jest.useFakeTimers()
  // Forgets earlier calls but keeps the payment mock's default answer, false.
  jest.clearAllMocks()
  store.dispatch(resetAll())
})
afterEach(() => jest.useRealTimers())

test("of a burst of links the last is followed, and the campaigns of all are kept", async () => {
  await handleIncomingLink(`${LINK}?fbclid=a&ad_id=1`, store)
  await jest.advanceTimersByTimeAsync(200)
  await handleIncomingLink(`${LINK}?fbclid=b`, store)
  expect(store.getState().analytics).toMatchObject({ fbclid: "b", ad_id: "1" })
  // The second link, 200 ms after the first, starts the 500 ms anew. Nothing may happen at 499 ms,
  // and the next millisecond routes the second link only.
  await jest.advanceTimersByTimeAsync(499)
  expect(handleDynamicLinks).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(jest.mocked(handleDynamicLinks).mock.calls).toEqual([[`${LINK}?fbclid=b`, store]])
})

test("the payment sheet's return is its own affair", async () => {
  jest.mocked(handleURLCallback).mockResolvedValueOnce(true)
  await handleIncomingLink("qelhub://payment?fbclid=c", store)
  await jest.runAllTimersAsync()
  expect(handleDynamicLinks).not.toHaveBeenCalled()
  expect(store.getState().analytics.fbclid).not.toBe("c")
})

// A rejected payment check is reported and then counts as "not a payment", so the link goes on.
test("links work also when payments have not started", async () => {
  const failure = new Error("not started")
  jest.mocked(handleURLCallback).mockRejectedValueOnce(failure)
  await handleIncomingLink(LINK, store)
  await jest.runAllTimersAsync()
  expect(captureException).toHaveBeenCalledWith(failure)
  expect(handleDynamicLinks).toHaveBeenCalledTimes(1)
})
