import { auth } from "@/api/auth"
import { setBearers } from "@/api/bearers"
import {
  type Credentials,
  getCredentials,
  getTokenDurationSeconds,
  getTokenExpiry,
  isTokenExpired,
  storeCredentials,
} from "@/api/credentials"
import { captureQueryError } from "@/api/errorReports"
import { getQueryClient } from "@/api/queryClient"
import { TOKENS_QUERY_KEYS, type TokensEntry } from "@/api/tokens"
import { captureException } from "@/platform/crashReporting"
import { AuthCreators } from "@/store/auth"
import { store } from "@/store/store"

/** A stored access token is good for the session when it lives longer than this. */
const REUSE_MARGIN = 3_600_000

/** Counted from the last renewal on this device's clock, which may differ from the server's. */
const getExpiry = (token: string, fetchTime?: number) =>
  fetchTime ? fetchTime + getTokenDurationSeconds(token) * 1000 : getTokenExpiry(token)

const secondsUntil = (time: number) => Math.round((time - Date.now()) / 1000)

const reuseToken = (jwt: string, refreshToken: string, fetchTime?: number) => {
  const jwtExp = getExpiry(jwt, fetchTime)
  if (jwtExp - Date.now() <= REUSE_MARGIN) return false
  getQueryClient().setQueryData<TokensEntry>(TOKENS_QUERY_KEYS, {
    data: {
      jwt,
      refreshToken,
      jwtExp,
      jwtExpiresIn: secondsUntil(jwtExp),
      refreshTokenExpiresIn: secondsUntil(getExpiry(refreshToken, fetchTime)),
    },
  })
  setBearers(jwt)
  return true
}

const renewToken = async () => {
  try {
    const { data } = await getQueryClient().ensureQueryData<TokensEntry>({
      queryKey: TOKENS_QUERY_KEYS,
      queryFn: () => auth.refreshToken(),
    })
    await storeCredentials({ refreshToken: data.refreshToken })
    store.dispatch(AuthCreators.authLogin({ token: data.jwt }))
    setBearers(data.jwt)
  } catch (error) {
    captureQueryError(error)
  }
}

const canReuse = (token: string, { refreshToken, refreshFetchTime }: Stored) => {
  try {
    return reuseToken(token, refreshToken, refreshFetchTime)
  } catch (error) {
    // A token that can't be read is as good as none.
    captureException(error)
    return false
  }
}

type Stored = Pick<Credentials, "refreshToken"> & Partial<Pick<Credentials, "refreshFetchTime">>

/** Puts the stored session back to work. A renewal goes on in the background. */
export const restoreSession = async () => {
  const { refreshToken, refreshFetchTime } = await getCredentials()
  if (!refreshToken || isExpired(refreshToken)) {
    store.dispatch(AuthCreators.setIsLogged({ isLogged: false }))
    return
  }
  const { token } = store.getState().auth
  if (token && canReuse(token, { refreshToken, refreshFetchTime })) return
  void renewToken()
}

const isExpired = (refreshToken: string) => {
  try {
    return isTokenExpired(refreshToken)
  } catch {
    return true
  }
}
