import { secureStorage } from "@/platform/identity/secureStorage"
import { captureException } from "@/platform/vendors/crashReporting"
import { protectSecret } from "@/platform/vendors/crashReportPrivacy"

export interface Credentials {
  email: string
  password: string
  refreshToken: string
  /** When the current tokens were received, in ms since the epoch. */
  refreshFetchTime: number
  provider: string
}

/** The token answer of a sign-in or renewal; lifetimes in seconds. */
export interface AccessTokens {
  jwt: string
  refreshToken: string
  jwtExpiresIn: number
  refreshTokenExpiresIn: number
  /** From then on the access token is renewed before use; ms since the epoch. */
  jwtExp?: number
}

/** What an access token says; times in seconds since the epoch. */
export interface AccessData {
  id: number
  email: string
  firstName: string
  familyId: number
  exp: number
  iat: number
}

const SESSION_ENTRIES = ["refreshToken", "refreshFetchTime"]
const ACCOUNT_ENTRIES = ["email", "password"]

export const storeCredentials = async (values: Partial<Credentials>) => {
  const entries = {
    email: values.email,
    password: values.password,
    refreshToken: values.refreshToken,
    refreshFetchTime: values.refreshFetchTime,
    previousProvider: values.provider,
  }
  if (values.refreshToken) protectSecret("refreshToken", values.refreshToken)
  try {
    for (const [key, value] of Object.entries(entries))
      if (value) await secureStorage.setItem(key, String(value))
  } catch (error) {
    captureException(error)
  }
}

/** An entry that can't be read is of no use any more. */
export const readEntry = async (key: string) => {
  try {
    return await secureStorage.getItem(key)
  } catch {
    await secureStorage.removeItem(key).catch(() => {})
    return null
  }
}

export const getCredentials = async () => {
  const email = await readEntry("email")
  const password = await readEntry("password")
  const refreshToken = await readEntry("refreshToken")
  const fetchTime = await readEntry("refreshFetchTime")
  if (refreshToken) protectSecret("refreshToken", refreshToken)
  return {
    email,
    password,
    refreshToken,
    refreshFetchTime: fetchTime ? Number(fetchTime) : undefined,
  }
}

let closedSessions = 0
/** Changes with each session that ends on this device: what was asked for in a former one is void. */
export const countClosedSessions = () => closedSessions

/**
 * Forgets the session. A user who is only asked for the password again keeps the account's
 * entries, which the code screen needs: `keepAccount`.
 */
export const clearCredentials = async ({ keepAccount = false } = {}) => {
  closedSessions++
  const entries = keepAccount ? SESSION_ENTRIES : [...ACCOUNT_ENTRIES, ...SESSION_ENTRIES]
  await Promise.all(entries.map(key => secureStorage.removeItem(key).catch(() => {})))
}

/** Reads a token's claims; its signature is the server's concern. */
export const getAccessData = (token: string): AccessData => {
  const payload = atob(token.split(".")[1].replace(/-/g, "+").replace(/_/g, "/"))
  const bytes = Array.from(payload, char => `%${char.charCodeAt(0).toString(16).padStart(2, "0")}`)
  return JSON.parse(decodeURIComponent(bytes.join("")))
}

export const getTokenExpiry = (token: string) => getAccessData(token).exp * 1000

export const isTokenExpired = (token: string) => getTokenExpiry(token) - Date.now() < 0

export const getTokenDurationSeconds = (token: string) => {
  const { exp, iat } = getAccessData(token)
  return exp - iat
}

/** Adds the moment from which a new token is due, counted on this device's clock. */
export const enrichWithJWTExp = (tokens: AccessTokens): AccessTokens => {
  if (tokens.jwtExp) return tokens
  const now = Date.now()
  void storeCredentials({ refreshFetchTime: now })
  const seconds = Math.max(0.95 * tokens.jwtExpiresIn, tokens.jwtExpiresIn - 60)
  return { ...tokens, jwtExp: seconds * 1000 + now }
}
