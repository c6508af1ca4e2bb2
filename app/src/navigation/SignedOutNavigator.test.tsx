/*
 * Renders the signed-out stack in a navigation container and checks on which screen it opens. The
 * store and the mocked credentials must be filled before rendering, because the navigator takes
 * its snapshot of the store when it mounts.
 */
import { NavigationContainer } from "@react-navigation/native"
import { render, waitFor } from "@testing-library/react-native"
import { Provider } from "react-redux"

import { getCredentials } from "@/api/session/credentials"
import { BuildEnv } from "@/platform/start/buildEnv"
import { resetAll } from "@/store/resetAll"
import { AuthCreators } from "@/store/slices/auth"
import { hasLoggedOnceCreators } from "@/store/slices/hasLoggedOnce"
import { userCreators } from "@/store/slices/user"
import { store } from "@/store/store"
import { bootstrapI18n } from "@/translations/i18n"

import { navigationRef } from "./navigate"
import { AnonymousNavigator } from "./SignedOutNavigator"

jest.mock("@/api/session/credentials", () => ({ getCredentials: jest.fn() }))

const account = { email: "Lea@demo.example", password: "secret", refreshToken: null }
/**
 * Together with an e-mail in the user slice, these three values make a session count as lapsed.
 */
const lapsed = { token: "token", password: true, env: BuildEnv.ENV }

beforeAll(() => bootstrapI18n("en"))

// The columns are title, auth state, the user's e-mail, stored credentials, whether the device has
// signed in before, and the expected route. If a lapsed session lacks a part, the fifth column
// decides, as in the case without an e-mail: false leads to swiperScreen.
test.each([
  ["a new device", {}, undefined, account, false, "swiperScreen"],
  ["after a sign-out", {}, undefined, account, true, "login"],
  ["a lapsed session", lapsed, "lea@demo.example", account, false, "verificationCodeScreen"],
  [
    "a lapsed session without a password",
    lapsed,
    "lea@demo.example",
    { ...account, password: null },
    false,
    "login",
  ],
  ["a lapsed session, another's password", lapsed, "mia@demo.example", account, false, "login"],
  ["a lapsed session without an e-mail", lapsed, undefined, account, false, "swiperScreen"],
  [
    "a lapsed session of another environment",
    { ...lapsed, env: "OTHER" },
    "lea@demo.example",
    account,
    true,
    "login",
  ],
])("%s", async (_, auth, email, credentials, hasLogged, expected) => {
  jest.mocked(getCredentials).mockResolvedValue({ ...credentials, refreshFetchTime: undefined })
  // The cases share one store, so the reset has to come before the values of this case.
  store.dispatch(resetAll())
  store.dispatch(AuthCreators.setIsLogged(auth))
  store.dispatch(userCreators.setLoginData({ email }))
  store.dispatch(hasLoggedOnceCreators.setValue(hasLogged))
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <AnonymousNavigator />
      </NavigationContainer>
    </Provider>,
  )
  // In a lapsed session there is no route until the credentials have been read, hence the wait.
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(expected))
})
