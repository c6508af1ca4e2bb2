/*
 * Checks two duties of AppCare: reporting once that the app is ready, and taking the session off
 * the phone when a login ends. The store is the real one, while tokens, credentials, notifications
 * and crash reports are mocked. The tests therefore drive AppCare by dispatching actions and read
 * the effects from the mocks.
 */
import { act, render } from "@testing-library/react-native"
import { Provider } from "react-redux"

import { setBearers } from "@/api/session/bearers"
import { clearCredentials } from "@/api/session/credentials"
import { useTokens } from "@/api/session/tokens"
import { cancelAllNotifications, deletePushToken } from "@/platform/notifications/notifications"
import { captureException } from "@/platform/vendors/crashReporting"
import { AuthCreators } from "@/store/slices/auth"
import { localizationCreators } from "@/store/slices/localization"
import { store } from "@/store/store"

import { AppCare } from "./AppCare"

jest.mock("@/analytics/client", () => ({ resetAnalytics: jest.fn(async () => {}) }))
jest.mock("@/api/session/bearers", () => ({ setBearers: jest.fn() }))
jest.mock("@/api/session/credentials", () => ({ clearCredentials: jest.fn(async () => {}) }))
jest.mock("@/api/session/tokens", () => ({ useTokens: jest.fn() }))
jest.mock("@/platform/vendors/crashReporting", () => ({
  captureException: jest.fn(),
  unsetSentryUser: jest.fn(),
}))
jest.mock("@/platform/notifications/notifications", () => ({
  cancelAllNotifications: jest.fn(async () => {}),
  deletePushToken: jest.fn(async () => {}),
}))
jest.mock("./bundleUpdateTask", () => ({ registerTask: async () => {} }))

/**
 * While a user is logged in, true holds the ready signal back.
 */
const setLoading = (isLoading: boolean) =>
  jest.mocked(useTokens).mockReturnValue({ isLoading } as ReturnType<typeof useTokens>)

const onReady = jest.fn()
const start = () =>
  render(
    <Provider store={store}>
      <AppCare hasFonts onReady={onReady} />
    </Provider>,
  )

const logIn = () => act(() => store.dispatch(AuthCreators.authLogin({ isLogged: true })))

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  setLoading(false)
  // The tests share one store, so a login left by one must end before the next.
  store.dispatch(AuthCreators.authLogout())
})
afterEach(() => jest.useRealTimers())

test("the app is told to be ready once: at once, or after three seconds of waiting for tokens", () => {
  start()
  expect(onReady).toHaveBeenCalledTimes(1)
  // Another locale runs the effect again, but the signal has already been sent.
  act(() => store.dispatch(localizationCreators.setLocale("de")))
  expect(onReady).toHaveBeenCalledTimes(1)

  setLoading(true)
  logIn()
  // The first AppCare is still mounted but has reported already, so a second call can only come
  // from this one.
  start()
  // 2900 ms fall short of the limit of 3000; the next 200 pass it.
  act(() => jest.advanceTimersByTime(2900))
  expect(onReady).toHaveBeenCalledTimes(1)
  act(() => jest.advanceTimersByTime(200))
  expect(onReady).toHaveBeenCalledTimes(2)
})

// The last column is keepAccount: a lapse keeps the account, a sign-out doesn't.
test.each([
  ["a sign-out", () => AuthCreators.authLogout(), false],
  ["a lapse", () => AuthCreators.setIsLogged({ isLogged: false, password: true }), true],
])("%s takes the session off the phone", async (_, end, keepAccount) => {
  const failure = new Error("No service")
  // The failed deletion must be reported without stopping the other steps.
  jest.mocked(deletePushToken).mockRejectedValue(failure)
  start()
  logIn()
  // Neither the logged-out start nor the login may set off the cleanup.
  expect(clearCredentials).not.toHaveBeenCalled()
  // Async, so that the cleanup's promises can settle before the checks.
  await act(async () => store.dispatch(end()))
  expect(setBearers).toHaveBeenCalledWith("")
  expect(jest.mocked(clearCredentials).mock.calls).toEqual([[{ keepAccount }]])
  expect(cancelAllNotifications).toHaveBeenCalledTimes(1)
  expect(captureException).toHaveBeenCalledWith(failure)
})
