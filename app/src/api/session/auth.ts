/*
 * Gathers the calls that sign a user in or up, check a second factor, attach a provider and renew
 * the tokens. Apart from refreshToken they only send a request and hand back its answer: storing
 * the tokens of a SignInResult is left to the caller. Signing in or attaching through a provider's
 * page takes two steps, an init call and a finish call, and the caller carries the codeVerifier
 * from one to the other.
 */
import type { AppUser } from "@/domain/user"
import { NoTokenError } from "../http/errors"
import { httpGet, httpPost } from "../http/mainClient"
import { path } from "../http/paths"
import { setBearers } from "./bearers"
import {
  type AccessTokens,
  countClosedSessions,
  enrichWithJWTExp,
  getCredentials,
  storeCredentials,
} from "./credentials"

/** Without `tokens` the session can't open yet: the rest is what is known of the account. */
export interface SignInResult extends Partial<AppUser> {
  tokens?: AccessTokens
  appUser?: AppUser
  /** Stands for an identity that isn't attached to its account yet. */
  providerToken?: string
  /** The token is the provider's own, from the phone. */
  vendorMethod?: boolean
}

type Password = { email: string; password: string }
/** The proof of the first factor. */
export type OneFACredentials = Password | { provider: string; providerToken: string }

/**
 * Both finish calls take this, but finishSignIn sends only redirectUrl and codeVerifier, while
 * finishAttach passes on everything except the provider, which goes into the URL.
 */
interface ProviderAnswer {
  provider: string
  redirectUrl?: string
  codeVerifier?: string
  providerToken?: string
}

interface VendorIdentity {
  identityToken: string
  provider: string
  givenName?: string | null
  familyName?: string | null
}

interface SignUpFields {
  email: string
  firstName: string
  password: string
  phone?: string
  newsLetter?: boolean
  survey?: unknown
  locale: string
}

/**
 * A call that names no Data gets an answer of unknown type, which has to be narrowed before it is
 * read.
 */
const post = <Data = unknown>(url: string, data?: object) =>
  httpPost<Data>({ url, params: { data } })

const getEndpoint = (url: string) =>
  httpGet<{ authorizationUrl: string; codeVerifier: string }>({ url })

/** Trades the stored refresh token for new tokens, and puts them where requests take them from. */
const refreshToken = async () => {
  // Has to be taken before the request goes out. If it is 2 here and 3 once the answer arrives, a
  // session was closed in between, and the new tokens must not be used.
  const closedBefore = countClosedSessions()
  const answer = await httpPost<AccessTokens>({
    url: "/apifo/auth/refresh",
    refreshAuthentication: true,
  })
  // Another tab can have closed it, too.
  const isOpen = countClosedSessions() === closedBefore && (await getCredentials()).refreshToken
  // Thrown before anything is written, so a late answer can't bring a closed session back.
  if (!isOpen) throw new NoTokenError("The session was closed meanwhile")
  // An answer without a jwt leaves the current bearer in place. Setting it comes before the wait
  // for storage, so requests made meanwhile can already use the new token.
  if (answer.data.jwt) setBearers(answer.data.jwt)
  // Stored before anybody can renew again: that would send the former token.
  await storeCredentials({ refreshToken: answer.data.refreshToken })
  // Reached only once the refresh token is stored; if storing fails, the whole renewal fails.
  return { ...answer, data: enrichWithJWTExp(answer.data) }
}

export const auth = {
  login: (fields: Password) => post<SignInResult>("/apifo/auth/login", fields),
  // The proof of the first factor is sent again along with the code, so the caller has to keep it
  // until the code is entered.
  check2fa: (fields: OneFACredentials & { code: string }) =>
    post<SignInResult>("/apifo/auth/2fa", { ...fields, platform: "android" }),
  request2faCode: (fields: OneFACredentials) => post("/apifo/auth/send_sms2fa", fields),
  requestEmail2FABackupCode: (fields: Password) =>
    post("/apifo/auth/email-2fa-backup-code", fields),
  requestTouchId2faCode: (fields: OneFACredentials & { deviceId: string }) =>
    post<{ encryptedMessage: string }>("/apifo/auth/send_touchId2fa", fields),
  prepareTouchId: (fields: { deviceId: string; touchIdPublicKey: string }) =>
    post<{ encryptedMessage: string }>("/apifo/device/prepareTouchId", fields),
  enrollTouchId: (fields: { deviceId: string; plainMessage: string; touchIdPublicKey: string }) =>
    post("/apifo/device/enrollTouchId", fields),
  generate2FABackupCode: () => post<{ code: string }>("/apifo/auth/generate-2fa-backup-code"),
  forgotPassword: {
    reset: (fields: { email: string }) =>
      post<{ providers: string[] }>("/apifo/auth/reset_email", fields),
    submit: (fields: { email: string; pwd_reset_code: string; new_password: string }) =>
      post("/apifo/auth/reset_password", fields),
  },
  initSignIn: ({ provider }: { provider: string }) =>
    getEndpoint(path`/apifo/auth/signinEndpoint/${provider}`),
  finishSignIn: ({ provider, redirectUrl, codeVerifier }: ProviderAnswer) =>
    post<SignInResult>(path`/apifo/auth/signinValidation/${provider}`, {
      redirectUrl,
      codeVerifier,
    }),
  initAttach: ({ provider }: { provider: string }) =>
    getEndpoint(path`/apifo/auth/attachEndpoint/${provider}`),
  finishAttach: ({ provider, ...fields }: ProviderAnswer) =>
    post(path`/apifo/auth/attachValidation/${provider}`, fields),
  vendorSignin: (fields: VendorIdentity) => post<SignInResult>("/apifo/auth/vendorSignin", fields),
  attachWithVendor: (fields: VendorIdentity) => post("/apifo/auth/attachWithVendor", fields),
  signup: (fields: SignUpFields) => post("/apifo/signup", fields),
  checkEmail: (fields: { email: string }) => post("/apifo/signup/email", fields),
  checkPhone: (fields: { phone: string }) => post("/apifo/signup/phone", fields),
  addScenario: (fields: { scenario: string }) => post("/apifo/scenario", fields),
  deactivate: () => post("/apifo/auth/deactivate"),
  refreshToken,
}
