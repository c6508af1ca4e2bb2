/*
 * Runs restoreSession against the real store and query cache, with the token request, bearers and
 * secure storage replaced. Each case builds tokens whose times are relative to a fixed NOW and
 * stores a session through start. The checks then look at what was decided: signed out, token
 * reused or token renewed.
 */
import { getQueryClient } from "@/api/http/queryClient"
import { auth } from "@/api/session/auth"
import { setBearers } from "@/api/session/bearers"
import { getCachedToken, TOKENS_QUERY_KEYS, type TokensEntry } from "@/api/session/tokens"
import { secureStorage } from "@/platform/identity/secureStorage"
import { AuthCreators } from "@/store/slices/auth"
import { store } from "@/store/store"

import { restoreSession } from "./restoreSession"

jest.mock("@/api/session/auth", () => ({ auth: { refreshToken: jest.fn() } }))
jest.mock("@/api/session/bearers", () => ({ setBearers: jest.fn() }))
jest.mock("@/platform/device/reachability", () => ({ onReachabilityChange: () => () => {} }))
// The map is created inside the factory, because Jest hoists the mock above the file's other
// declarations.
jest.mock("@/platform/identity/secureStorage", () => {
  const entries = new Map<string, string>()
  return {
    secureStorage: {
      getItem: async (key: string) => entries.get(key) ?? null,
      setItem: async (key: string, value: string) => void entries.set(key, value),
      removeItem: async (key: string) => void entries.delete(key),
    },
  }
})

const HOUR = 3_600_000
const NOW = Date.parse("2025-03-04T03:00:00Z")

/** A token issued and expiring at these hours from now, on the server's clock. */
const token = (issued: number, expires: number) => {
  // Token times are in seconds, the clock here in milliseconds: token(-22, 2) gets an iat 79,200 s
  // before NOW and an exp 7,200 s after it.
  const [iat, exp] = [issued, expires].map(hours => (NOW + hours * HOUR) / 1000)
  return `head.${btoa(JSON.stringify({ iat, exp }))}.signature`
}
const REFRESH = token(-24, 24 * 29)
const RENEWED = { jwt: "new", refreshToken: "next", jwtExpiresIn: 1, refreshTokenExpiresIn: 2 }

const client = getQueryClient(store)

const start = async (stored: { jwt?: string; refreshToken?: string; fetchTime?: number }) => {
  store.dispatch(AuthCreators.authLogin({ isLogged: true }))
  store.dispatch(AuthCreators.setIsLogged({ token: stored.jwt ?? null }))
  await secureStorage.setItem("refreshToken", stored.refreshToken ?? "")
  await secureStorage.setItem("refreshFetchTime", String(stored.fetchTime ?? ""))
  await restoreSession()
  // restoreSession doesn't wait for a renewal; this lets its promise callbacks finish before the
  // checks.
  await jest.advanceTimersByTimeAsync(0)
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  jest.clearAllMocks()
  // With an entry left from the test before, ensureQueryData would answer from the cache and not
  // call refreshToken. The answer below is set again each time, as clearAllMocks keeps
  // implementations and one test installs a failure.
  client.clear()
  jest.mocked(auth.refreshToken).mockResolvedValue({
    data: RENEWED,
    status: 200,
    statusText: "",
    config: {},
  })
})
afterEach(() => jest.useRealTimers())

test.each([
  ["no refresh token", undefined],
  ["one that has expired", token(-48, -1)],
  ["one that can't be read", "nonsense"],
])("%s: the user is signed out without a request", async (_, refreshToken) => {
  await start({ jwt: token(-1, 23), refreshToken })
  expect(store.getState().auth.isLogged).toBe(false)
  expect(auth.refreshToken).not.toHaveBeenCalled()
})

test("an access token with two hours left serves on", async () => {
  const jwt = token(-22, 2)
  await start({ jwt, refreshToken: REFRESH })
  expect(auth.refreshToken).not.toHaveBeenCalled()
  expect(setBearers).toHaveBeenCalledWith(jwt)
  const entry = client.getQueryData<TokensEntry>(TOKENS_QUERY_KEYS)
  expect(entry?.data).toMatchObject({ jwt, jwtExpiresIn: 7200, jwtExp: NOW + 2 * HOUR })
})

test.each([
  ["one hour left", token(-23, 1), undefined, true],
  ["unreadable", "nonsense", undefined, true],
  // The server's clock is two hours ahead or behind; the token came a moment ago.
  ["fresh, of a server ahead", token(2, 4.5), NOW, false],
  ["fresh, of a server behind", token(-2, 0.5), NOW, false],
  ["old, of a server ahead", token(-1, 4), NOW - 4.5 * HOUR, true],
])("an access token that is %s", async (_, jwt, fetchTime, isRenewed) => {
  await start({ jwt, refreshToken: REFRESH, fetchTime })
  expect(auth.refreshToken).toHaveBeenCalledTimes(isRenewed ? 1 : 0)
  expect(getCachedToken(client)).toBe(isRenewed ? "new" : jwt)
  expect(store.getState().auth).toMatchObject({ isLogged: true, token: isRenewed ? "new" : jwt })
})

test("a renewal that fails leaves the session as it was", async () => {
  jest
    .mocked(auth.refreshToken)
    .mockRejectedValue({ message: "Network Error", code: "ERR_NETWORK" })
  const jwt = token(-23, 0.5)
  await start({ jwt, refreshToken: REFRESH })
  // The rejection is swallowed in the background, so the token from before stays in the store.
  expect(store.getState().auth).toMatchObject({ isLogged: true, token: jwt })
})
