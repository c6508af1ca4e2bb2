/*
 * Runs `useAccountSync` beside the account query and checks what is posted to the device and
 * profile addresses. A test first sets what the server holds (`stored`, `answerDevice`) and what
 * the phone knows, then calls `open`, lets the delay pass with `settle`, and reads the bodies
 * through `sentTo`. Timers are fake throughout.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { useUserDetail } from "@/api/account"
import { setBaseURL } from "@/api/http/mainClient"
import { TOKENS_QUERY_KEYS } from "@/api/session/tokens"
import { createTestApp, createToken, requests, serve } from "@/api/testing/services"
import { analyticsCreators } from "@/store/slices/analytics"

import { useAccountSync } from "./accountSync"
import { notifyWaitingListeners } from "./client"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/platform/vendors/attributionService", () => ({
  getAdjustId: async () => "adjust-1",
  getGoogleAdId: async () => undefined,
}))

/**
 * There is no `adid`, because the mocked `getGoogleAdId` resolves to undefined. The id and type
 * come from the pipeline's context.
 */
const PHONE = { deviceId: "phone-1", type: "android", adjustId: "adjust-1" }

let app: ReturnType<typeof createTestApp>
let stored: { device?: object; profile?: object }
let answerDevice: () => { status?: number; data?: unknown }

beforeEach(() => {
  jest.useFakeTimers()
  setBaseURL("http://main.example")
  stored = {}
  answerDevice = () => ({ data: { id: "phone-1", adjustId: "adjust-1" } })
  // `stored` and `answerDevice` are read at the time of a request, so a test can still replace
  // them after this setup.
  serve(({ method, url }) => {
    if (method === "GET") return { data: { id: 7, ...stored } }
    return url.endsWith("/device") ? answerDevice() : {}
  })
  app = createTestApp()
  const tokens = { jwt: createToken("first"), refreshToken: "r", jwtExpiresIn: 3600 }
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
})
afterEach(() => {
  // The client keeps the last context it was told; without this, the next test's listener would
  // hear of this test's device.
  notifyWaitingListeners(undefined)
  jest.useRealTimers()
})

/**
 * The sync hook returns nothing, so the query's result is returned for tests to wait on and
 * refetch.
 */
const useSignedIn = () => {
  useAccountSync()
  return useUserDetail(true)
}

const open = async () => {
  const { result } = renderHook(useSignedIn, { wrapper: app.wrapper })
  await waitFor(() => expect(result.current.isSuccess).toBe(true))
  return result
}

/**
 * Well past the 1000 ms for which `useDeviceSync` holds ids back to gather them.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(5000))
const sentTo = (path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)

describe("the phone's ids", () => {
  const context = { device: { id: "phone-1", type: "android" } }

  test("are sent when the account doesn't have them, and then known", async () => {
    notifyWaitingListeners(context)
    const result = await open()
    await settle()
    expect(sentTo("/patients/device")).toEqual([PHONE])
    expect(result.current.data?.device).toEqual({ id: "phone-1", adjustId: "adjust-1" })
  })

  // In both cases the ids still count as new: "old" differs from the phone's empty `adid`, and a
  // failure leaves the account without a device. What stops a second request is the set of sent
  // ids, which is filled before the request goes out.
  test.each([
    // The server keeps an advertising id that the phone no longer has.
    ["it still differs", () => ({ data: { id: "phone-1", adjustId: "adjust-1", adid: "old" } })],
    ["it fails", () => ({ status: 500 })],
  ])("are sent once, even when %s afterwards", async (_, answer) => {
    answerDevice = answer
    notifyWaitingListeners(context)
    const result = await open()
    await settle()
    await act(() => result.current.refetch())
    await settle()
    expect(sentTo("/patients/device")).toEqual([PHONE])
  })

  // Without a context there is neither device id nor type, so nothing is due although the Adjust
  // id is new. In the second case a null `adid` equals a missing one.
  test.each([
    ["the event pipeline is off", undefined, undefined],
    ["nothing is new", context, { id: "phone-1", adjustId: "adjust-1", adid: null }],
  ])("stay here while %s", async (_, pipelineContext, device) => {
    stored = { device }
    notifyWaitingListeners(pipelineContext)
    await open()
    await settle()
    expect(sentTo("/patients/device")).toEqual([])
  })
})

// One differing field sends the whole campaign. A field that only the account has is no reason to
// send, nor is an account without a profile.
test.each([
  [{ campaign_id: "c1", ad_id: "a1" }, { campaign_id: "c1" }, [{ campaign_id: "c1", ad_id: "a1" }]],
  [{ campaign_id: "c1" }, { campaign_id: "c1", ad_id: "a1" }, []],
  [{ campaign_id: "c1" }, undefined, []],
])("the campaign %j is told to an account with %j", async (traits, profile, expected) => {
  stored = { profile }
  app.store.dispatch(analyticsCreators.dispatchedIdentify({ id: "7", ...traits }))
  await open()
  await settle()
  expect(sentTo("/profiles")).toEqual(expected)
})
