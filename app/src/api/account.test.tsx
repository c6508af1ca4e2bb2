/*
 * Runs useUserDetail against a served account and checks what reaches the store and which requests
 * go out. The server's answer is read from a variable at each request, so a test changes the
 * account first and then opens the hook, refetches or brings the app to the front. Tokens are put
 * into the query cache beforehand, which keeps the sign-in out of the recorded requests.
 */
import { focusManager } from "@tanstack/react-query"
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { UserLocale } from "@/domain/locale"
import { AuthCreators } from "@/store/slices/auth"
import { localizationCreators } from "@/store/slices/localization"
import { userCreators } from "@/store/slices/user"

import { useUpdateCachedAccount, useUserDetail } from "./account"
import { setBaseURL } from "./http/mainClient"
import { storeCredentials } from "./session/credentials"
import { TOKENS_QUERY_KEYS } from "./session/tokens"
import { createTestApp, createToken, requests, serve } from "./testing/services"

// The storage module is loaded inside the factory because Jest lifts this call above the imports,
// where imported names aren't ready yet.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("./testing/storage"))

/**
 * The children stand with the older first, so that the sorting shows. The country differs from the
 * phone's in the first test, and the record has no first name, invitation, shared family or
 * co-parent, on which later tests rely.
 */
const ACCOUNT = {
  id: 7,
  email: "zoe@demo.example",
  familyId: 3,
  locale: "en",
  createdAt: "2026-01-02T10:00:00.000Z",
  storeCountryIso2: "ES",
  authProviders: ["google"],
  scenarios: ["onboarding-v1", "onboarding-v2"],
  kids: [
    { id: 1, firstName: "Ana", sex: "f", birthDay: "2021-05-01" },
    { id: 2, firstName: "Bo", sex: "m", birthDay: "2023-02-10" },
  ],
}

let app: ReturnType<typeof createTestApp>
let account: object

beforeEach(async () => {
  await storeCredentials({ refreshToken: "r" })
  setBaseURL("http://main.example")
  account = ACCOUNT
  serve(({ method, url }) => {
    // The refresh is answered with another token than the one in the cache. Other writes get an
    // empty object.
    if (method === "POST" && url.endsWith("/auth/refresh"))
      return { data: { jwt: createToken("new"), refreshToken: "r", jwtExpiresIn: 3600 } }
    return { data: method === "GET" ? account : {} }
  })
  app = createTestApp()
  const tokens = { jwt: createToken("first"), refreshToken: "r", jwtExpiresIn: 3600 }
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
})

/**
 * A disabled query never succeeds by itself, so waiting for it would run into the timeout.
 */
const open = async (enabled = true) => {
  const hook = renderHook(() => useUserDetail(enabled), { wrapper: app.wrapper })
  if (enabled) await waitFor(() => expect(hook.result.current.isSuccess).toBe(true))
  return hook.result
}

const sent = (method: string) =>
  requests.filter(request => request.method === method).map(({ url, body }) => [url, body])

test("the store follows the account's record", async () => {
  const { dispatch, getState } = app.store
  // This scenario is in the record as well. The list expected below has it once, so adding a known
  // scenario must not double it.
  dispatch(AuthCreators.addScenario("onboarding-v1"))
  dispatch(localizationCreators.setStoreCountry({ countryCode: "FRA", lang: "fr" }))

  const result = await open()

  // Birth dates sort from the latest to the earliest: 2023-02-10 comes before 2021-05-01.
  expect(result.current.data?.kids?.map(({ firstName }) => firstName)).toEqual(["Bo", "Ana"])
  const { auth, user, localization } = getState()
  expect(user).toMatchObject({ data: { id: 7, locale: "en" }, isFetching: false })
  expect(auth).toMatchObject({ providers: ["google"], scenarios: ACCOUNT.scenarios })
  expect(localization).toMatchObject({ locale: "en", canUpdateStoreCountry: false })
  // The phone's store country counts, not the server's.
  expect(sent("PUT")).toEqual([["http://main.example/apifo/patients", { storeCountryIso2: "FR" }]])
})

test("back in front, a phone hears of what the co-parent has told meanwhile", async () => {
  // The record is fetched again on focus only if it has a co-parent, so the account needs one
  // here.
  const pregnancy = { id: 5, active: true, expectedEnd: "2027-08-05" }
  account = { ...ACCOUNT, pregnancy, coparent: { id: 8, firstName: "Max" } }
  await open()
  expect(app.store.getState().user.data.pregnancy).toMatchObject({ id: 5 })
  // An ended pregnancy arrives as an empty object. It has to replace the stored one, not be merged
  // into it.
  account = { ...account, pregnancy: {} }
  await act(async () => {
    // The focus manager tells its listeners of changes only, so the app must leave the front
    // before it can return.
    focusManager.setFocused(false)
    focusManager.setFocused(true)
  })
  await waitFor(() => expect(app.store.getState().user.data.pregnancy).toEqual({}))
})

// Each row meets one condition that stops the correction: the server's country is unknown, the
// phone's is unknown, or both are the same, as "FRA" is stored as "FR".
test.each([
  ["unknown", "FRA"],
  ["ES", "unknown"],
  ["FR", "FRA"],
])("with %s on the server and %s on the phone no country is sent", async (known, countryCode) => {
  app.store.dispatch(localizationCreators.setStoreCountry({ countryCode }))
  account = { ...ACCOUNT, storeCountryIso2: known }
  await open()
  expect(sent("PUT")).toEqual([])
})

test("what a full record doesn't hold is gone: an invitation, a shared family, a co-parent", async () => {
  // The store keeps fields that an answer doesn't mention, which is why the first name survives.
  // The other three go because the hook sends null for them by default.
  app.store.dispatch(
    userCreators.userSuccess({
      id: 7,
      firstName: "Zoé",
      pendingInvite: { id: 4, targetEmail: "leo@demo.example" },
      sharedFamily: { id: 3 },
      coparent: { email: "leo@demo.example", firstName: "Léo" },
    }),
  )
  await open()
  expect(app.store.getState().user.data).toMatchObject({
    firstName: "Zoé",
    pendingInvite: null,
    sharedFamily: null,
    coparent: null,
  })
})

test("every answer counts, even when the record is the same as before", async () => {
  const result = await open()
  // The store is changed behind the query's back. The next answer equals the last one, yet it must
  // still be copied and put the e-mail right.
  act(() => void app.store.dispatch(userCreators.userSuccess({ id: 7, email: "typo" })))
  await act(() => result.current.refetch())
  await waitFor(() => expect(app.store.getState().user.data.email).toBe(ACCOUNT.email))
})

test("a change of the cached record reaches the store, but isn't a new answer", async () => {
  app.store.dispatch(userCreators.userSuccess({ id: 7 }))
  await open()
  const { lastRefresh } = app.store.getState().user
  expect(lastRefresh).toBeGreaterThan(0)
  const update = renderHook(useUpdateCachedAccount, { wrapper: app.wrapper }).result.current
  // The pause lets the clock move on. Without it a wrongly renewed time could equal the old one
  // and the test would pass by chance.
  await act(() => new Promise(resolve => setTimeout(resolve, 5)))
  // The cached record changes but keeps its time of reading, so the copy to the store isn't marked
  // as an answer and lastRefresh stays.
  act(() => void update(() => ({ firstName: "Zoé" })))
  await waitFor(() => expect(app.store.getState().user.data.firstName).toBe("Zoé"))
  expect(app.store.getState().user.lastRefresh).toBe(lastRefresh)
})

test("another family takes another token, once", async () => {
  // The family now differs from the one in the cached token, which starts the refresh. The later
  // refetch brings the same number 15, so it gives no reason for a second one.
  account = { ...ACCOUNT, familyId: 15 }
  const result = await open()
  await waitFor(() => expect(sent("POST")).toHaveLength(1))
  await act(() => result.current.refetch())
  expect(sent("POST")).toEqual([["http://main.example/apifo/auth/refresh", {}]])
})

test("a reader alone asks for nothing", async () => {
  const result = await open(false)
  expect(result.current.data).toBeUndefined()
  // The cached tokens matter here too, as the hook reads them even when disabled. The locale stays
  // French because the served "en" is never fetched.
  expect(requests).toEqual([])
  expect(app.store.getState().localization.locale).toBe(UserLocale.FR)
})
