/*
 * Drives the e-mail, password and phone steps of the sign-up through their fields and button, and
 * checks the requests sent, the texts shown and the resulting store. The helpers type or press,
 * then wait until the button is no longer busy, so that assertions see a finished submission. Much
 * of it concerns partial failure: an account may exist although its login failed or the answer to
 * its creation never arrived, and a retry must neither create nor log it twice.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"
import type { ComponentType } from "react"

import { logSignup } from "@/analytics/accountEvents"
import { setBaseURL } from "@/api/http/mainClient"
import { createTestApp, createToken, requests, serve } from "@/api/testing/services"
import { secureStorage } from "@/api/testing/storage"
import { UserLocale } from "@/domain/locale"
import { navigateWithKeyboard, pushNoDismiss } from "@/navigation/navigate"
import { localizationCreators } from "@/store/slices/localization"
import { signupFormCreator } from "@/store/slices/signupForm"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import { EmailForm } from "./EmailForm"
import { PasswordForm } from "./PasswordForm"
import PhoneForm from "./phone/PhoneForm"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/navigation/navigate")
jest.mock("@/analytics/accountEvents")

/**
 * Has the digit, both cases and the length that the form asks for; tests use its lower-case form
 * as a password that is refused.
 */
const PASSWORD = "Bonsoir22"
const SESSION = {
  tokens: { jwt: createToken("first"), refreshToken: "r", jwtExpiresIn: 3600 },
  appUser: { id: 9, email: "zoe@demo.example", firstName: "Zoé", scenarios: ["onboarding-v1"] },
}

let app: ReturnType<typeof createTestApp>

beforeAll(async () => {
  await bootstrapI18n()
  // The assertions look for English texts. The store has a locale of its own, set before each
  // test, which decides the steps of the sign-up.
  await setLocale("en")
})

beforeEach(() => {
  jest.clearAllMocks()
  setBaseURL("http://main.example")
  app = createTestApp()
  const { dispatch } = app.store
  dispatch(localizationCreators.setLocale(UserLocale.EN))
  // A provider that was declined earlier.
  const declined = { provider: "google", providerToken: "token", vendorMethod: true }
  // Leaves a provider's token in the form, so that a test can show that signing up by password
  // clears it.
  dispatch(signupFormCreator.addProviderData({ email: "zoe@demo.example", phone: "", ...declined }))
  dispatch(signupFormCreator.addFormName("Zoé"))
})

const open = (Step: ComponentType) => render(<Step />, { wrapper: app.wrapper })

/**
 * The button is busy during a submission, so this waits for the end of it, whether it succeeds or
 * fails.
 */
const settle = () => waitFor(() => expect(screen.getByTestId("nextButton")).not.toBeBusy())

const pressNext = async () => {
  // Waits, as quickly repeated presses are ignored.
  await act(() => new Promise(resolve => setTimeout(resolve, 400)))
  await act(async () => fireEvent.press(screen.getByTestId("nextButton")))
  await settle()
}

/**
 * Types into a field and submits with the return key instead of the button.
 */
const answer = async (name: string, text: string) => {
  const field = screen.getByTestId(`${name}-inputID`)
  await act(async () => fireEvent.changeText(field, text))
  await act(async () => fireEvent(field, "submitEditing"))
  await settle()
}

/**
 * Matches the end of the URL, so "/signup" doesn't include the checks at "/signup/email" and
 * "/signup/phone".
 */
const sentTo = (path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)

const TAKEN = "Email address already in use"
const INCORRECT = "Incorrect number"

// The two texts are those of the e-mail step and the phone step. A status of 409 or 429 gets the
// step's own text, 500 the general one, and no answer at all the one about the connection.
test.each([
  [409, TAKEN, INCORRECT],
  [429, TAKEN, INCORRECT],
  [500, /^An unexpected error/, /^An unexpected error/],
  [undefined, /^Connection error/, /^Connection error/],
])("a check that ends with %s says so", async (status, ofEmail, ofPhone) => {
  serve(() => (status ? { status } : undefined))
  open(EmailForm)
  await answer("email", " Zoe@Demo.example ")
  await waitFor(() => screen.getByText(ofEmail))
  // The address is trimmed and put in lower case before it's sent.
  expect(sentTo("/signup/email")).toEqual([{ email: "zoe@demo.example" }])
  expect(pushNoDismiss).not.toHaveBeenCalled()

  screen.unmount()
  open(PhoneForm)
  await answer("phone", "+33 6 39 98 12 34")
  await waitFor(() => screen.getByText(ofPhone))
  // Spaces are dropped from the number, and the country prefix stays.
  expect(sentTo("/signup/phone")).toEqual([{ phone: "+33639981234" }])
})

// In French the password leads to a further step, and no account exists yet. In Belgian French it
// creates the account at once, so there is one request and no new screen.
test.each([
  [UserLocale.FR, []],
  [UserLocale.FR_BE, [expect.objectContaining({ locale: "fr-BE", survey: false })]],
])("in %s the password is followed by the right step", async (locale, accounts) => {
  serve(() => ({ data: SESSION }))
  app.store.dispatch(localizationCreators.setLocale(locale))
  open(PasswordForm)
  // Lacks an upper-case letter, so the form keeps the user on this step.
  await answer("pass", "bonsoir22")
  expect(pushNoDismiss).not.toHaveBeenCalled()
  await answer("pass", PASSWORD)
  await waitFor(() => expect(sentTo("/signup")).toEqual(accounts))
  expect(pushNoDismiss).toHaveBeenCalledTimes(accounts.length ? 0 : 1)
})

// Three logins follow one creation: a server error, an answer without tokens, then a session.
// `useSignupWithoutPhone` remembers that the account was created and repeats just the login.
test("an account is created once, however often its login fails", async () => {
  let logins = 0
  serve(({ url }) => {
    if (!url.endsWith("/auth/login")) return {}
    logins++
    // The second answer lacks the tokens.
    return [{ status: 500 }, { data: { ...SESSION, tokens: {} } }, { data: SESSION }][logins - 1]
  })
  open(PasswordForm)
  await answer("pass", PASSWORD)
  // The account now has this password, so another one typed here could no longer sign in. The
  // retries below therefore press the button.
  expect(screen.getByTestId("pass-inputID").props.editable).toBe(false)
  await pressNext()
  expect(logins).toBe(2)
  expect(app.store.getState().auth.isLogged).toBe(false)
  await pressNext()

  await waitFor(() => expect(app.store.getState().auth.isLogged).toBe(true))
  expect(sentTo("/signup")).toHaveLength(1)
  expect(logSignup).toHaveBeenCalledTimes(1)
  expect(app.store.getState().signupForm.password).toBe("")
})

describe("a sign-up whose answer got lost", () => {
  const phoneAccount = { id: 9, email: "zoe@demo.example", phone: "+33639981234" }

  /** Creates the account but loses the answer. The server refuses the second attempt. */
  const loseAnswer = (login: object) => {
    let isCreated = false
    // The first "/signup" creates the account and returns nothing, like a dropped connection. From
    // then on, paths containing "/signup" get 409, including the checks below it, while the login
    // gives the answer of the test.
    serve(({ url }) => {
      if (url.endsWith("/auth/login")) return login
      if (isCreated && url.includes("/signup")) return { status: 409 }
      if (!url.endsWith("/signup")) return {}
      isCreated = true
      return undefined
    })
  }

  // The second attempt is refused, so `createAccount` tries to log in with the same password.
  // Success proves that the account belongs to this user, and the sign-up goes on as if it had
  // just been created.
  test.each([
    ["pass", PASSWORD, PasswordForm, { data: SESSION }],
    ["phone", "+33639981234", PhoneForm, { data: phoneAccount }],
  ])("goes on from the field %s at the next try", async (field, text, Step, login) => {
    loseAnswer(login)
    open(Step)
    await answer(field, text)
    // Nothing is logged yet, as the first attempt ended without knowing whether the account
    // exists.
    expect(logSignup).not.toHaveBeenCalled()
    await pressNext()
    await waitFor(() => {
      if (Step === PasswordForm) expect(app.store.getState().auth.isLogged).toBe(true)
      else expect(navigateWithKeyboard).toHaveBeenCalledWith("verificationCodeScreen")
    })
    expect(logSignup).toHaveBeenCalledTimes(1)
  })

  test("stays where it is when the account is somebody else's", async () => {
    // The password doesn't open the existing account, so the refusal stands. The field stays
    // editable and no sign-up is logged.
    loseAnswer({ status: 401 })
    open(PasswordForm)
    await answer("pass", PASSWORD)
    await pressNext()
    expect(screen.getByTestId("pass-inputID").props.editable).toBe(true)
    expect(logSignup).not.toHaveBeenCalled()
  })
})

test("a new account that asks for a code gets to the code screen", async () => {
  const account = { id: 9, email: "zoe@demo.example", phone: "+33639981234" }
  // The login answers with a user who has a phone but no tokens, which means that a code is needed
  // first.
  serve(({ url }) => ({ data: url.endsWith("/auth/login") ? account : {} }))
  open(PasswordForm)
  await answer("pass", PASSWORD)
  await waitFor(() => expect(navigateWithKeyboard).toHaveBeenCalledWith("verificationCodeScreen"))
  // The form now describes this login. The password is kept for the second factor, and the
  // declined provider is gone, so that its token isn't sent in place of the password.
  expect(app.store.getState().signupForm).toMatchObject({
    email: "zoe@demo.example",
    phone: "+33639981234",
    password: PASSWORD,
    provider: undefined,
    providerToken: "",
    vendorMethod: false,
  })
  expect(await secureStorage.getItem("password")).toBe(PASSWORD)
})
