/*
 * Checks what the analytics client hands to the event pipeline, the messaging platform and the
 * attribution service, all of them mocked. The client is one module whose state lives on from test
 * to test, while `beforeEach` only renews the mocks. The order therefore matters: the test of an
 * event before the start has to run before any other calls `start`.
 */
import { getLaunchLink } from "@/platform/page/linking"
import { setPartnerParameters } from "@/platform/vendors/attributionService"
import { createEventPipeline } from "@/platform/vendors/eventPipeline"
import { identifyCIO, initializeCIO } from "@/platform/vendors/messagingPlatform"

import {
  addSegmentClientIdListener,
  identify,
  logEvent,
  notifyWaitingListeners,
  screenView,
  setAdjustPartnerParameters,
  toggleAnalyticsWithEnv,
} from "./client"

jest.mock("@/platform/start/buildEnv", () => ({
  BuildEnv: { ENV: "PROD", SEGMENT_WRITE_KEY: "key", WEB_SITE_HOST: "www.qel.example" },
}))
// Predictable ids and digests, so that expected values can be written out and show which text was
// digested.
jest.mock("@/platform/identity/crypto", () => ({
  getUuid: () => "uuid",
  sha256: async (text: string) => `digest of ${text}`,
}))
// Mocked without a factory, the functions of these modules return undefined until `beforeEach` or
// `start` gives them an answer.
jest.mock("@/platform/vendors/attributionService")
jest.mock("@/platform/vendors/eventPipeline")
jest.mock("@/platform/page/linking")
jest.mock("@/platform/vendors/messagingPlatform")

const pipeline = {
  track: jest.fn(async () => {}),
  screen: jest.fn(async () => {}),
  identify: jest.fn(async () => {}),
  flush: jest.fn(async () => {}),
  reset: jest.fn(async () => {}),
}
const onAttribution = jest.fn()
/**
 * The shared setup spies on the same method before each test. Spying again returns the existing
 * spy, so `debug` goes on seeing the calls.
 */
const debug = jest.spyOn(console, "debug").mockImplementation(() => {})

/**
 * A null link stands for an app that was opened without one.
 */
const start = async (launchLink: string | null = null) => {
  jest.mocked(getLaunchLink).mockResolvedValue(launchLink)
  await toggleAnalyticsWithEnv("PROD", onAttribution)
}

beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so `pipeline` goes on resolving.
  jest.clearAllMocks()
  jest.mocked(createEventPipeline).mockResolvedValue(pipeline)
  jest.mocked(initializeCIO).mockResolvedValue(true)
})

test("an event before the start is written without e-mail and phone", async () => {
  await logEvent("tutorial_complete", {
    scenario: "1",
    email: "a@b.example",
    phone: "+33612345678",
  })
  // Joins the arguments of all calls into one text. The pattern below leaves out the prefix +33,
  // so the number is found with or without it.
  const written = debug.mock.calls.flat().join(" ")
  expect(written).toContain("tutorial_complete")
  expect(written).toContain("scenario")
  expect(written).not.toMatch(/a@b\.example|612345678/)
})

// The first link has a campaign but no advertising id, so nothing is handed over. It is
// remembered, though: the second link brings only `fbclid`, and "spring" comes from the first.
test("a launch link's campaign is handed over only with an advertising id", async () => {
  await start("qelhub://home?campaign_name=spring")
  expect(onAttribution).not.toHaveBeenCalled()
  await start("qelhub://home?fbclid=click")
  expect(onAttribution).toHaveBeenCalledWith(
    expect.objectContaining({ fbclid: "click", campaign_name: "spring" }),
  )
})

test("a deferred link reaches the app with the campaign alone", async () => {
  await start()
  // The calls were cleared before this test, so the first one belongs to the `start` above.
  const [{ onDeferredLink }] = jest.mocked(createEventPipeline).mock.calls[0]
  // This text has no scheme and `new URL` would throw on it as it stands; the campaign is expected
  // to be read all the same.
  onDeferredLink("__DEEPLINK__?campaign_name=summer")
  expect(onAttribution).toHaveBeenCalledWith(expect.objectContaining({ campaign_name: "summer" }))
})

test("a conversion gets an event id once and leaves at once", async () => {
  await start()
  await logEvent("signup", { method: "email" })
  await logEvent("signup", { event_id: "mine" })
  await logEvent("AddDiaper")
  // The first signup lacks an id and gets one together with `extinfo`; the second keeps "mine" and
  // gets nothing added. `AddDiaper` is no conversion and passes unchanged.
  expect(pipeline.track.mock.calls).toEqual([
    ["signup", { method: "email", event_id: "uuid", extinfo: "a2" }],
    ["signup", { event_id: "mine" }],
    ["AddDiaper", {}],
  ])
  // One flush for each signup, none for `AddDiaper`.
  expect(pipeline.flush).toHaveBeenCalledTimes(2)
})

test("only the home tab and the screen opened from it count as screen views", async () => {
  await start()
  // Views are awaited one by one, since whether one counts depends on the one before: "a" comes
  // before the home tab, "b" directly after it, and "c" follows "b", so "a" and "c" are dropped.
  for (const screenName of ["a", "homeTab", "b", "c"]) {
    await screenView({ screenName, screenClass: screenName })
  }
  expect(pipeline.screen.mock.calls).toEqual([
    ["homeTab", { screen_class: "homeTab" }],
    ["b", { screen_class: "b" }],
  ])
})

test("the phone number is identified by its digest alone", async () => {
  await start()
  // The empty name is passed on as it is, while the phone number itself must not appear among the
  // traits.
  await identify("7", { email: "a@b.example", phone: "+336", name: "" })
  expect(pipeline.identify).toHaveBeenCalledWith("7", {
    email: "a@b.example",
    name: "",
    hashedEmail: "digest of a@b.example",
    hashedPhone: "digest of +336",
  })
})

test("partner parameters go by the partner's names, without empty ones", async () => {
  // `fbc` is empty and therefore missing from the expected call.
  await setAdjustPartnerParameters({ hashedEmail: "e", userId: "7", fbc: "" })
  expect(setPartnerParameters).toHaveBeenCalledWith({ em: "e", external_id: "7" })
})

describe("a sink", () => {
  test("that fails keeps nothing from the caller or from the other sink", async () => {
    await start()
    pipeline.track.mockRejectedValueOnce(new Error("full"))
    // The messaging platform fails for this one call; the pipeline must still be told who the user
    // is.
    jest.mocked(identifyCIO).mockRejectedValueOnce(new Error("gone"))
    await expect(logEvent("AddDiaper")).resolves.toBeUndefined()
    await identify("7", {})
    expect(pipeline.identify).toHaveBeenCalledWith("7", {})
  })

  test("that never answers is waited for only a moment", async () => {
    await start()
    jest.useFakeTimers()
    pipeline.track.mockReturnValueOnce(new Promise(() => {}))
    // Not awaited yet: the pipeline's promise never settles, so the fake clock has to move before
    // `logged` can resolve.
    const logged = logEvent("DeactivateAccount")
    await jest.advanceTimersByTimeAsync(3000)
    await expect(logged).resolves.toBeUndefined()
    // The last test waits on a real timer and would hang with the fake ones.
    jest.useRealTimers()
  })

  test("that can't start leaves the app and the other sink running", async () => {
    // Only the next start fails; `beforeEach` sets the working pipeline again.
    jest.mocked(createEventPipeline).mockRejectedValueOnce(new Error("no native module"))
    await expect(start()).resolves.toBeUndefined()
    expect(initializeCIO).toHaveBeenCalled()
  })
})

test("a listener hears of the device once it is known and after each change, until it leaves", async () => {
  const listener = jest.fn()
  // Told before anyone listens: the listener added next must still hear of device 1.
  notifyWaitingListeners({ device: { id: "1" } })
  const stop = addSegmentClientIdListener(listener)
  // Gives the first context a turn of the event loop to arrive before the second is announced.
  await new Promise(resolve => setTimeout(resolve, 0))
  notifyWaitingListeners({ device: { id: "2" } })
  stop()
  notifyWaitingListeners({ device: { id: "3" } })
  expect(listener.mock.calls.map(([context]) => context.device.id)).toEqual(["1", "2"])
})
