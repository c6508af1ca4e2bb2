/*
 * Checks slices together in a real store, through the same reducers and middleware as the app.
 * Each test builds its own store, so state doesn't carry over from one to the next. The cases
 * cover what survives resetAll, how sign-in and analytics data are merged, and which alerts and
 * widgets are kept.
 */
import { resetAll } from "./resetAll"
import { analyticsCreators } from "./slices/analytics"
import { ApiErrorAlertCreators } from "./slices/apiError"
import { audioPlayerCreators } from "./slices/audioPlayer"
import { AuthCreators } from "./slices/auth"
import { setPreference } from "./slices/dmaConsent"
import { hasLoggedOnceCreators } from "./slices/hasLoggedOnce"
import { localizationCreators } from "./slices/localization"
import { pregnancyWeekComparisonActions } from "./slices/pregnancyWeekComparison"
import { symptomsPreferenceCreators } from "./slices/symptomPreferences"
import { userCreators } from "./slices/user"
import { widgetActivityActions } from "./slices/widgetActivity"
import { createStore } from "./store"

const setUp = () => {
  const store = createStore()
  const initial = store.getState()
  return { store, initial }
}

test("a sign-out keeps the device's own choices and the campaign, and nothing of the user", () => {
  const { store, initial } = setUp()
  const choices = [
    hasLoggedOnceCreators.setValue(true),
    localizationCreators.setLocale("de"),
    pregnancyWeekComparisonActions.toggle(),
    symptomsPreferenceCreators.setPreferences({ ...initial.symptomPreferences, PAIN: false }),
    setPreference({
      status: "CONSENT_DENIED",
      source: "FIRST_LAUNCH_MODAL",
      adPersonalization: false,
      adUserData: false,
    }),
  ]
  for (const choice of choices) store.dispatch(choice)
  // Taken after the device's choices and before any user data, so it is what the store must return
  // to.
  const chosen = store.getState()
  store.dispatch(userCreators.userSuccess({ id: 1, email: "a@b.c" }))
  store.dispatch(AuthCreators.authLogin({ isLogged: true, token: "t" }))
  store.dispatch(analyticsCreators.setFbMetadatas({ campaign_id: "slice" }))
  store.dispatch(analyticsCreators.dispatchedIdentify({ id: "1", email: "a@b.c", fbclid: "link" }))
  const tracks = [{ url: "https://x.example/a.mp3", title: "A" }]
  store.dispatch(audioPlayerCreators.setQueue({ tracks, index: 0 }))
  store.dispatch(resetAll())
  // The second reset proves that what the first one kept isn't lost by repeating it.
  store.dispatch(resetAll())
  // The id and email are gone from identificationData; fbclid alone stays.
  expect(store.getState()).toEqual({
    ...chosen,
    analytics: { identificationData: { fbclid: "link" } },
  })
})

test("traits of the same user add up, those of another replace them", () => {
  const { store } = setUp()
  const identify = (traits: Record<string, string>) => {
    store.dispatch(analyticsCreators.dispatchedIdentify(traits))
    return store.getState().analytics.identificationData
  }
  identify({ id: "1", name: "A", fbclid: "link" })
  // The same id merges: name changes to B and fbclid stays, though it isn't sent again.
  expect(identify({ id: "1", name: "B" })).toEqual({ id: "1", name: "B", fbclid: "link" })
  // A new id starts over, so neither the name nor the fbclid of user 1 is left.
  expect(identify({ id: "2" })).toEqual({ id: "2" })
})

test("a sign-in in steps adds up, and a renewal changes the token alone", () => {
  const { store, initial } = setUp()
  const getAuth = () => store.getState().auth
  store.dispatch(AuthCreators.authLogin({ email: "a@b.c", phone: "+33" }))
  store.dispatch(AuthCreators.addScenario("onboarding-v1"))
  store.dispatch(AuthCreators.addScenario("onboarding-v1"))
  // The empty list of scenarios must not erase the one added before, nor the missing email the
  // known one.
  store.dispatch(AuthCreators.authLogin({ isLogged: true, token: "1", scenarios: [] }))
  const signedIn = getAuth()
  expect(signedIn).toMatchObject({ email: "a@b.c", scenarios: ["onboarding-v1"], isLogged: true })
  store.dispatch(AuthCreators.setIsLogged({ isLogged: false, password: true }))
  // Only the two named fields change; the token stays although isLogged is false.
  expect(getAuth()).toEqual({ ...signedIn, isLogged: false, password: true })
  store.dispatch(AuthCreators.authLogin({ token: "2" }))
  // A payload with a token alone leaves isLogged as it was, here false.
  expect(getAuth()).toEqual({ ...signedIn, isLogged: false, token: "2" })
  store.dispatch(AuthCreators.authLogout())
  expect(getAuth()).toEqual(initial.auth)
})

test("alerts of a server go without a trace where there were none", () => {
  const { store } = setUp()
  const { badGatewayAlertShow, badGatewayAlertHide, apiErrorAlertHide } = ApiErrorAlertCreators
  // Hiding an alert that was never shown must not leave an entry for "/other".
  store.dispatch(badGatewayAlertHide({ baseURL: "/other" }))
  store.dispatch(badGatewayAlertShow({ baseURL: "/main" }))
  store.dispatch(apiErrorAlertHide())
  // A hidden alert keeps its key with the value false, so "/main" remains.
  expect(store.getState().apiError.badGateway).toEqual({ "/main": false })
})

test("only widgets of the app count, by kind and size", () => {
  const { store } = setUp()
  const kind = "WidgetPregnancyProgression"
  const [small, large] = ["small", "large"].map(family => ({ kind, family }))
  store.dispatch(widgetActivityActions.setIOS([small, { kind: "Clock", family: "small" }, large]))
  // Clock is no known kind and is dropped; with equal kinds the family decides, so large comes
  // before small.
  expect(store.getState().widgetActivity.ios).toEqual([large, small])
})
