/*
 * Tests the two password reset screens as a user meets them. Each test sets the server's answer
 * with `serve`, opens a screen, fills its inputs and submits them from the keyboard. It then looks
 * at the texts shown, the request bodies recorded in `requests` or the calls of the mocked
 * `navigate`. Storage and mocked calls are shared by the tests, so they are reset before each one.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"

import { setBaseURL } from "@/api/http/mainClient"
import { createTestApp, requests, serve } from "@/api/testing/services"
import { secureStorage } from "@/api/testing/storage"
import { navigate } from "@/navigation/navigate"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import ForgotPasswordScreen from "./ForgotPasswordScreen"
import ResetPasswordScreen from "./ResetPasswordScreen"

// The screens get the same storage module that this test imports, so an item set here is what they
// read.
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/platform/identity/googleSignIn", () => ({}))
jest.mock("@/navigation/navigate")
// No test types this address into the reset screen, yet the reset request is expected to carry it.
jest.mock("@/navigation/useScreenParams", () => ({
  useScreenParams: () => ({ email: "zoe@demo.example" }),
}))

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

beforeEach(async () => {
  jest.clearAllMocks()
  setBaseURL("http://main.example")
  // One test below stores a provider; left in place, it would still be there for the tests that
  // follow.
  await secureStorage.removeItem("previousProvider")
})

const open = async (Screen: () => React.ReactNode) => {
  render(<Screen />, { wrapper: createTestApp().wrapper })
  // Lets promises that were started on mounting settle before the test touches the screen.
  await act(async () => {})
}
const type = (name: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByTestId(`${name}-inputID`), text))
const send = (name: string) =>
  act(async () => fireEvent(screen.getByTestId(`${name}-inputID`), "submitEditing"))

const TOO_OFTEN = /^Too many attempts/
/**
 * An undefined status stands for a request that gets no answer at all.
 */
type Failure = [status: number | undefined, text: string | RegExp]
const TROUBLES: Failure[] = [
  [500, /^An unexpected error/],
  [undefined, /^Connection error/],
]

test("a code is asked for in the form in which accounts are kept", async () => {
  // With "apple" alone, `getProviderToUse` returns undefined, so no provider stands in the way of
  // a code.
  serve(() => ({ data: { providers: ["apple"] } }))
  await open(ForgotPasswordScreen)
  // The domain has no ending yet, so nothing may be sent.
  await type("email", "zoe@demo")
  await send("email")
  expect(requests).toEqual([])

  await type("email", " Zoe@Demo.example ")
  await send("email")
  const email = "zoe@demo.example"
  await waitFor(() => expect(navigate).toHaveBeenCalledWith("resetPasswordScreen", { email }))
  expect(requests.map(({ body }) => body)).toEqual([{ email }])
})

test("an account that signs in with Google is sent to its button", async () => {
  await secureStorage.setItem("previousProvider", "google")
  serve(() => ({ data: { providers: ["apple", "google"] } }))
  await open(ForgotPasswordScreen)
  const hint = /rather log in with your Google account/
  // The hint comes from the stored provider, before any request is made.
  screen.getByText(hint)
  await type("email", "zoe@demo.example")
  await send("email")
  await waitFor(() => screen.getByText(/please use the 'Sign in with Google' button/))
  expect(screen.queryByText(hint)).toBeNull()
  screen.getByTestId("googleButton")
  expect(navigate).not.toHaveBeenCalled()
})

test.each([[404, "Incorrectly formatted email address"], [429, TOO_OFTEN], ...TROUBLES])(
  "a refusal of the code with %s is told",
  async (status, text) => {
    serve(() => (status ? { status } : undefined))
    await open(ForgotPasswordScreen)
    await type("email", "zoe@demo.example")
    await send("email")
    await waitFor(() => screen.getByText(text))
  },
)

test("a new password has to keep the rules", async () => {
  serve(() => ({}))
  await open(ResetPasswordScreen)
  // Eight characters, a digit and small letters: only the capital is lacking.
  await type("new_password", "bonsoir2")
  await send("new_password")
  screen.getByText("The code is incorrect")
  await type("pwd_reset_code", "1234")
  await send("pwd_reset_code")
  screen.getByText(/^The password must contain/)
  expect(requests).toEqual([])

  // "Bonsoir2" adds the capital and so meets all four rules.
  await type("new_password", "Bonsoir2")
  await send("pwd_reset_code")
  await waitFor(() => expect(navigate).toHaveBeenCalledWith("successResetPasswordScreen"))
  expect(requests[0].body).toEqual({
    new_password: "Bonsoir2",
    pwd_reset_code: "1234",
    email: "zoe@demo.example",
  })
})

test.each([[404, "The code is incorrect"], [429, TOO_OFTEN], ...TROUBLES])(
  "a refusal of the new password with %s is told",
  async (status, text) => {
    // Without a status the handler returns undefined, which is the "Connection error" case.
    serve(() => (status ? { status } : undefined))
    await open(ResetPasswordScreen)
    await type("new_password", "Bonsoir2")
    await type("pwd_reset_code", "1234")
    await send("pwd_reset_code")
    await waitFor(() => screen.getByText(text))
  },
)
