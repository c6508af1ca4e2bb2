/*
 * Runs the hooks that turn a server's answer into a session, from a provider's login through the
 * second factor to the signed-in state. Storage, navigation and biometrics are replaced, and
 * `serve` decides what the server answers. Hooks are rendered inside the wrapper of a test app
 * that is created anew before each test, so results are read from `app.store`, outgoing calls from
 * `requests`, and screen changes from the navigation mocks.
 */
import { act, renderHook } from "@testing-library/react-native"

import { getCredentials, storeCredentials } from "@/api/session/credentials"
import { createTestApp, createToken, requests, serve } from "@/api/testing/services"
import { PopupProvider } from "@/design/overlays/Popup"
import { navigate, replace } from "@/navigation/navigate"
import { draftChatMessageCreators } from "@/store/slices/chatDraftMessages"
import { signupFormCreator } from "@/store/slices/signupForm"
import { userCreators } from "@/store/slices/user"
import { bootstrapI18n } from "@/translations/i18n"

import { EmailInUse } from "./providerFailures"
import { useHandle2FASuccess } from "./useHandle2FASuccess"
import { useSecondFactor } from "./useSecondFactor"
import { useVendorLogin } from "./useVendorIdentity"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/navigation/navigate", () => ({ navigate: jest.fn(), replace: jest.fn() }))
// Without a kind of biometrics `proveOwner` returns false, so neither enrolling a device nor
// getting a code with its key can happen here.
jest.mock("@/platform/identity/biometrics", () => ({ getBiometricKind: async () => undefined }))

const zoe = {
  id: 7,
  email: "zoe@demo.example",
  scenarios: ["onboarding-v2"],
  locale: "en" as const,
}
/**
 * A function, so that callers get an object of their own.
 */
const tokens = () => ({
  jwt: createToken("A"),
  refreshToken: createToken("R"),
  jwtExpiresIn: 3600,
  refreshTokenExpiresIn: 86_400,
})

let app: ReturnType<typeof createTestApp>
const showPopup = jest.fn()

/**
 * The wrapper reads `app` when it renders, and so gets the one that beforeEach has just made.
 */
const render = <Result,>(hook: () => Result) =>
  renderHook(hook, {
    wrapper: ({ children }) => (
      <app.wrapper>
        <PopupProvider value={showPopup}>{children}</PopupProvider>
      </app.wrapper>
    ),
  }).result

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => {
  jest.clearAllMocks()
  app = createTestApp()
  // By default requests succeed with an empty answer; tests replace this where the content
  // matters.
  serve(() => ({}))
})

describe("opening a session", () => {
  const draft = { discussionId: 1, message: "Hello" }

  // Two separate comparisons decide what is kept. State and cached queries depend on the former
  // user's id, the stored password on the stored e-mail. In the last row the id differs (8, not 7)
  // but the e-mail is already Zoe's, so the state goes and the password stays.
  test.each([
    ["the same user keeps everything", 7, "zoe@demo.example", true, true],
    ["another one inherits nothing", 8, "ada@demo.example", false, false],
    ["whose own password may have been stored already", 8, "zoe@demo.example", false, true],
  ])("%s", async (_name, formerId, storedEmail, keepsState, keepsPassword) => {
    const { store, client } = app
    // The former user is known by `sessionUserId`. The profile can't tell, as the next dispatch
    // makes its id 7 in all three rows.
    store.dispatch(userCreators.setSessionUser(formerId))
    // The store may already have the new user from a provider's answer.
    store.dispatch(userCreators.userSuccess(zoe))
    store.dispatch(draftChatMessageCreators.setDraft(draft))
    // Expected to be gone in all three rows, even for the same user: the form's password isn't
    // needed once the session is open.
    store.dispatch(signupFormCreator.addFormPassword("Bonjour1"))
    client.setQueryData(["children"], ["Lou"])
    await storeCredentials({ email: storedEmail, password: "Bonjour1" })

    const openSession = render(useHandle2FASuccess)
    await act(() => openSession.current({ tokens: tokens(), appUser: zoe }, "qel"))

    const state = store.getState()
    expect(state.auth).toMatchObject({ isLogged: true, hasCompletedOnboarding: true })
    expect(state.user).toMatchObject({ data: { id: 7 }, sessionUserId: 7 })
    expect(state.signupForm.password).toBe("")
    expect(state.chatDraftMessages).toEqual(keepsState ? { 1: "Hello" } : {})
    expect(client.getQueryData(["children"])).toEqual(keepsState ? ["Lou"] : undefined)
    expect((await getCredentials()).password).toBe(keepsPassword ? "Bonjour1" : null)
  })

  // Tokens missing, an empty `jwt`, and the user missing. The hook has to check all of this before
  // its first dispatch, since the store must end up exactly as it was.
  test.each([
    { appUser: zoe },
    { tokens: { ...tokens(), jwt: "" }, appUser: zoe },
    { tokens: tokens() },
  ])("an incomplete answer opens none", async answer => {
    const before = app.store.getState()
    const openSession = render(useHandle2FASuccess)
    await expect(openSession.current(answer, "qel")).rejects.toMatchObject({ status: 500 })
    expect(app.store.getState()).toEqual(before)
  })
})

describe("an identity of this phone that has an account, but isn't attached", () => {
  // The answer has a user but no tokens. The phone makes a code by SMS possible, so the provider's
  // token is kept in the form for later, while the user's data stays empty until the code has been
  // checked.
  test("goes on to the suggestion when a code can prove it", async () => {
    serve(() => ({ data: { email: zoe.email, phone: "+33612345678", appUser: zoe } }))
    const login = render(() => useVendorLogin("google"))
    await act(() => login.current("google-token"))
    const { signupForm, user } = app.store.getState()
    expect(signupForm).toMatchObject({ providerToken: "google-token", vendorMethod: true })
    expect(user.data).toEqual({})
    expect(navigate).toHaveBeenCalledWith("attachSuggestionScreen")
  })

  // With no number to send a code to, the login fails and leaves neither form data nor a change of
  // screen behind.
  test("can't go on without a phone", async () => {
    serve(() => ({ data: { email: zoe.email, appUser: zoe } }))
    const before = app.store.getState()
    const login = render(() => useVendorLogin("apple"))
    await expect(act(() => login.current("apple-token"))).rejects.toThrow(EmailInUse)
    expect(app.store.getState()).toEqual(before)
    expect(navigate).not.toHaveBeenCalled()
  })
})

describe("second factor", () => {
  const provider = { provider: "google", providerToken: "google-token", vendorMethod: true }

  const openScreen = async () => {
    const factor = render(useSecondFactor)
    // Lets the promises started on mounting settle, such as the first SMS, before a test goes on.
    await act(async () => {})
    return factor
  }

  // There is neither a provider's token in the new store nor a password in storage, so nothing
  // could accompany a request for a code. The screen is replaced, and no request is sent.
  test("whose first factor is gone signs in anew", async () => {
    await storeCredentials({ email: zoe.email })
    app.store.dispatch(userCreators.userSuccess(zoe))
    const { removeItem } = jest.requireMock("@/platform/identity/secureStorage").secureStorage
    // Makes sure of the missing password, even if an earlier test stored one.
    await removeItem("password")
    await openScreen()
    expect(replace).toHaveBeenCalledWith("login")
    expect(requests).toEqual([])
  })

  test("attaches the provider after another SMS, and tells when that fails", async () => {
    const phone = "+33612345678"
    app.store.dispatch(signupFormCreator.addProviderData({ email: zoe.email, phone, ...provider }))
    // The code is accepted but attaching fails, which shows that the two outcomes are independent.
    serve(({ url }) => {
      if (url.endsWith("/auth/2fa")) return { data: { tokens: tokens(), appUser: zoe } }
      return url.endsWith("/attachWithVendor") ? { status: 500 } : {}
    })
    const factor = await openScreen()
    await act(() => factor.current.resendSms())
    await act(() => factor.current.enterCode("12345678"))

    const sent = requests.map(({ url, body }) => [url.split("/auth/")[1], body])
    const proof = { provider: "google", providerToken: "google-token" }
    // Opening the screen sends the first SMS and `resendSms` the second. Attaching comes last,
    // because it follows the session that the code opens.
    expect(sent).toEqual([
      ["send_sms2fa", proof],
      ["send_sms2fa", proof],
      ["2fa", { ...proof, code: "12345678", platform: "android" }],
      ["attachWithVendor", { identityToken: "google-token", provider: "google" }],
    ])
    // The failed attachment doesn't undo the login. The provider's token is cleared all the same,
    // and a popup tells the user.
    expect(app.store.getState()).toMatchObject({
      auth: { isLogged: true },
      signupForm: { providerToken: "" },
    })
    expect(showPopup).toHaveBeenCalledWith(expect.any(String), "error")
  })

  // The fourth answer succeeds but lacks tokens, so it reads like a server error. `undefined`
  // stands for a request that got no answer.
  test.each([
    ["Incorrect code", { status: 400 }],
    [/^Too many attempts/, { status: 429 }],
    [/^An unexpected error/, { status: 502 }],
    [/^An unexpected error/, { data: { appUser: zoe } }],
    [/^Connection error/, undefined],
  ])("a failed check says %s", async (text, answer) => {
    app.store.dispatch(signupFormCreator.addProviderData({ ...zoe, phone: "+331", ...provider }))
    serve(({ url }) => (url.endsWith("/auth/2fa") ? answer : {}))
    const factor = await openScreen()
    await act(() => factor.current.enterCode("12345678"))
    expect(factor.current.errorText).toMatch(text)
    // Must be reset after a failure too, or the screen would look busy for good.
    expect(factor.current.isChecking).toBe(false)
  })
})
