/*
 * Follows tags all the way to their effects: requests, navigation, store changes, events and
 * reports. The real hooks run in a test app with a served API, while navigation, event logging and
 * message reports are mocked. The helper follow parses the tags, passes them to the handler for a
 * type of questionnaire and returns its outcome. The app, the status and the mocks are set anew
 * before each test, so a test that needs a failing server sets the status before it calls follow.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { logEvent } from "@/analytics/client"
import { setBaseURL } from "@/api/http/mainClient"
import { createTestApp, requests, serve } from "@/api/testing/services"
import { push, replace, resetTo } from "@/navigation/navigate"
import { captureMessage } from "@/platform/vendors/crashReporting"
import { formRunnerCreators } from "@/store/slices/formRunner"

import { getFormActions } from "./formActions"
import { useWrappedFormRunnerActions } from "./formHandlers"
import type { FormType } from "./useLifecycleFormActions"
import { useNextActions } from "./useNextActions"

// Replaces every function of the module, so moves are recorded but nothing opens.
jest.mock("@/navigation/navigate")
// Only logEvent is replaced; the rest of the module stays real for the code that uses it.
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  logEvent: jest.fn(),
}))
jest.mock("@/platform/vendors/crashReporting", () => ({
  ...jest.requireActual("@/platform/vendors/crashReporting"),
  captureMessage: jest.fn(),
}))

let app: ReturnType<typeof createTestApp>
/**
 * Read anew for each request, so a test can change it after the server is set up.
 */
let status = 200

beforeEach(() => {
  jest.clearAllMocks()
  setBaseURL("http://main.example")
  status = 200
  serve(() => ({ status, data: {} }))
  app = createTestApp()
  // Two ids are stored, so the tests can tell that the last one, 13, is sent and not the first.
  app.store.dispatch(formRunnerCreators.addFormAnswersId(12))
  app.store.dispatch(formRunnerCreators.addFormAnswersId(13))
})

const follow = async (formType: FormType, ...tags: string[]) => {
  const { result } = renderHook(() => useWrappedFormRunnerActions(formType), {
    wrapper: app.wrapper,
  })
  let outcome: unknown
  await act(async () => {
    // A rejection becomes the text "failed", so a test can compare it like any other outcome.
    outcome = await result.current.handleActions(getFormActions(tags)).catch(() => "failed")
    // Hooks are told of the end of their requests a moment later.
    await new Promise(resolve => setTimeout(resolve))
  })
  return outcome
}

/**
 * Leaves out GET requests, which the hooks make on their own and which change nothing. Only the
 * path is kept, without the host.
 */
const getWrites = () =>
  requests
    .filter(({ method }) => method !== "GET")
    .map(({ url, body }) => [new URL(url).pathname, body])

const END = ["/apifo/scenario", { scenario: "onboarding-v3", formAnswersId: 13 }]

test("an onboarding without anything further ends in the account, then at the tabs", async () => {
  expect(await follow("onboarding")).toBe(true)
  expect(getWrites()).toEqual([END])
  expect(app.store.getState().auth.scenarios).toEqual(["onboarding-v3"])
  // Reaching the end empties the list of ids, so a later series starts without them.
  expect(app.store.getState().formRunner.formAnswersIds).toEqual([])
  expect(resetTo).toHaveBeenCalledWith("tabBarNavigator")
})

test("two presses on the way on go on once", async () => {
  const { result } = renderHook(() => useNextActions("onboarding"), { wrapper: app.wrapper })
  await act(async () => {
    // Both runs start before either has finished, as with a quick double press. One request and
    // one reset show that the second run is absorbed.
    await Promise.all([result.current.run([]), result.current.run([])])
  })
  expect(getWrites()).toEqual([END])
  expect(resetTo).toHaveBeenCalledTimes(1)
})

test("it stays open while its end can't be kept", async () => {
  status = 500
  expect(await follow("onboarding")).toBe("failed")
  // Leaving for a place in the app stores the end first as well, so it fails just like the plain
  // end.
  expect(await follow("onboarding", "inAppRedirection_==_screenName:chat")).toBe("failed")
  // The ids must survive the failure, or another try could no longer name the answers it belongs
  // to.
  expect(app.store.getState().formRunner.formAnswersIds).toEqual([12, 13])
  expect([resetTo, replace].flatMap(call => jest.mocked(call).mock.calls)).toEqual([])
})

test("one that ends in the app is kept before the place opens", async () => {
  expect(await follow("onboarding", "inAppRedirection_==_screenName:familyAccount")).toBeUndefined()
  expect(getWrites()).toEqual([END])
  // The tabs take the place of the onboarding, and the settings screen is pushed as a separate
  // step.
  expect(replace).toHaveBeenCalledWith("tabBarNavigator", { screen: "homeTab", params: {} })
  expect(push).toHaveBeenCalledWith("settingsNavigator", {
    screen: "familyAccountScreen",
    params: { origin: "onboarding" },
  })
  // Unlike an end at the tabs, a redirection leaves the ids in the store.
  expect(app.store.getState().formRunner.formAnswersIds).toEqual([12, 13])
})

test("answers change the profile once, and a failure keeps nobody", async () => {
  status = 500
  await follow(
    "deepLink",
    "userProfile_==_sex:feminine",
    "userProfile_==_source:paid",
    "externalData_==_a:1",
    "eventTracking_==_event:Answered,step:2",
    "nextForm_==_formSlug:next",
  )
  // Both profile tags are joined in one request. It fails with 500, yet the event, the external
  // data and the next questionnaire still follow.
  expect(getWrites()).toEqual([["/apifo/profiles", { sex: "feminine", source: "paid" }]])
  // Values from tags stay text, so the step is "2" and not a number.
  expect(logEvent).toHaveBeenCalledWith("Answered", { step: "2" })
  expect(app.store.getState().formRunner.externalData).toEqual({ a: "1" })
  expect(replace).toHaveBeenCalledWith("deeplinkFormRunner", { slug: "next" })
})

test("a screen on the way is given what follows it", async () => {
  await follow(
    "onboarding",
    "nextForm_==_formSlug:next",
    "nextScreen_==_screen:familyCreation",
    "endOnboarding",
  )
  // Takes the parameters of the first move; the name of the navigator doesn't matter here.
  const [, { params }] = jest.mocked(replace).mock.calls[0] as [string, { params: object }]
  expect(params).toEqual({
    screen: "familyCreation",
    formType: "onboarding",
    redirected: false,
    nextActions: getFormActions(["nextForm_==_formSlug:next", "endOnboarding"]),
  })
  // A form and an end both follow the screen, but they are handed to it as its next actions, so
  // they don't count as a second way.
  expect(captureMessage).not.toHaveBeenCalled()
  await waitFor(() =>
    expect(requests.map(({ url }) => url)).toContain(
      "http://main.example/apifo/family-pending-invite/received",
    ),
  )
})

test.each([
  [["nextScreen_==_screen:personalization", "nextScreen_==_screen:familyCreation"]],
  [["inAppRedirection_==_screenName:chat", "nextForm_==_formSlug:next"]],
])("%j lead two ways, which is reported", async tags => {
  // In both cases one way is taken and the clash is reported once, so the user is never left
  // without a next screen.
  await follow("deepLink", ...tags)
  expect(captureMessage).toHaveBeenCalledTimes(1)
  expect(replace).toHaveBeenCalledTimes(1)
})
