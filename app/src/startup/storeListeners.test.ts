/*
 * Starts the listeners once against the real store and checks, by dispatching actions, what they
 * call outside or dispatch in return. The store and the listeners carry over from test to test
 * while the recorded mock calls are cleared, so a test begins with the state that the previous one
 * left. Timers are fake, and advancing them by 0 lets the awaited steps of the effects finish.
 */
import { syncDmaConsentWithAdjust } from "@/analytics/identification"
import { sendUserTraits } from "@/analytics/identitySync"
import { logWidgetAdd, logWidgetDelete } from "@/analytics/trackerEvents"
import { getQueryClient } from "@/api/http/queryClient"
import { getInstalledWidgets } from "@/platform/device/homeWidgets"
import { rehydrate } from "@/store/persistence"
import { APP_STATE, appStateCreators } from "@/store/slices/appState"
import { localizationCreators } from "@/store/slices/localization"
import { userCreators } from "@/store/slices/user"
import { widgetActivityActions } from "@/store/slices/widgetActivity"
import { store } from "@/store/store"
import { setLocale } from "@/translations/i18n"

import { startStoreListeners } from "./storeListeners"

jest.mock("@/analytics/trackerEvents", () => ({
  logWidgetAdd: jest.fn(),
  logWidgetDelete: jest.fn(),
}))
jest.mock("@/analytics/identification", () => ({
  syncAdvertisingUse: jest.fn(),
  syncDmaConsentWithAdjust: jest.fn(),
}))
jest.mock("@/analytics/identitySync", () => ({ sendUserTraits: jest.fn() }))
jest.mock("@/api/http/queryClient", () => {
  // One shared object: the listener and the test have to reach the same invalidateQueries mock.
  const client = { invalidateQueries: jest.fn() }
  return { getQueryClient: () => client }
})
jest.mock("@/platform/device/homeWidgets", () => ({ getInstalledWidgets: jest.fn(async () => []) }))
jest.mock("@/translations/i18n", () => ({ setLocale: jest.fn() }))

const comeBack = () => {
  // Both dispatches are needed: the listeners react to the step from another state to ACTIVE, not
  // to ACTIVE itself.
  store.dispatch(appStateCreators.updateAppState(APP_STATE.BACKGROUND))
  store.dispatch(appStateCreators.updateAppState(APP_STATE.ACTIVE))
}

beforeAll(() => {
  jest.useFakeTimers({ now: new Date("2025-03-04T23:00:00") })
  startStoreListeners()
})
beforeEach(() => jest.clearAllMocks())
afterAll(() => jest.useRealTimers())

test("the state that comes back from the phone is told to the services outside", async () => {
  const { localization, user } = store.getState()
  store.dispatch(
    rehydrate({
      localization: { ...localization, locale: "en" },
      user: { ...user, data: { id: 1 } },
    }),
  )
  expect(setLocale).toHaveBeenCalledWith("en")
  await jest.advanceTimersByTimeAsync(0)
  expect(sendUserTraits).toHaveBeenCalledWith({ locale: "en" })
  expect(syncDmaConsentWithAdjust).toHaveBeenCalledTimes(1)
})

test("a change of language reaches the texts at once, and the content when they are there", async () => {
  let apply = () => {}
  const applied = new Promise<void>(done => {
    apply = done
  })
  // Holds the language change open until apply is called, to prove that the invalidation waits for
  // it.
  jest.mocked(setLocale).mockReturnValueOnce(applied)
  store.dispatch(localizationCreators.setLocale("de"))
  expect(setLocale).toHaveBeenCalledWith("de")
  await jest.advanceTimersByTimeAsync(0)
  expect(getQueryClient().invalidateQueries).not.toHaveBeenCalled()
  apply()
  await jest.advanceTimersByTimeAsync(0)
  expect(getQueryClient().invalidateQueries).toHaveBeenCalledTimes(1)
  // The same locale again leaves the compared value equal, so the listener doesn't run.
  store.dispatch(localizationCreators.setLocale("de"))
  expect(setLocale).toHaveBeenCalledTimes(1)
})

test("a pregnancy goes on to its next week when the app comes back on another day", () => {
  const getWeeks = () => store.getState().user.data.pregnancy?.amenorrheaWeeks
  // On 4 March the expected end is 225 days away, on 5 March 224, which is exactly 32 weeks. The
  // week therefore changes between the two dates.
  const pregnancy = { id: 7, expectedEnd: "2025-10-15" }
  store.dispatch(userCreators.userSuccess({ id: 1, locale: "fr", pregnancy }))
  const { data } = store.getState().user
  comeBack()
  // Still the same day: no refresh is dispatched, and the data stays the identical object.
  expect(store.getState().user.data).toBe(data)
  expect(getWeeks()).toBe(8)
  jest.setSystemTime(new Date("2025-03-05T03:00:00"))
  comeBack()
  expect(getWeeks()).toBe(9)
})

test("widgets are read when the app comes back, and only changes are logged", async () => {
  const kind = "WidgetPregnancyProgression"
  const [small, large] = ["small", "large"].map(family => ({ kind, family }))
  // Logs small as added, as the list before lacked it. The first return then replaces it with
  // large: one add and one delete. The second return finds the list unchanged and logs nothing.
  store.dispatch(widgetActivityActions.setIOS([small]))
  jest.mocked(getInstalledWidgets).mockResolvedValue([large])
  comeBack()
  await jest.advanceTimersByTimeAsync(0)
  comeBack()
  await jest.advanceTimersByTimeAsync(0)
  expect(jest.mocked(logWidgetAdd).mock.calls).toEqual([[small], [large]])
  expect(jest.mocked(logWidgetDelete).mock.calls).toEqual([[small]])
})
