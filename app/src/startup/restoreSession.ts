import { getQueryClient } from "@/api/http/queryClient"
import { auth } from "@/api/session/auth"
import { setBearers } from "@/api/session/bearers"
import { getCredentials, getTokenDurationSeconds, getTokenExpiry } from "@/api/session/credentials"
import { TOKENS_QUERY_KEYS, type TokensEntry } from "@/api/session/tokens"
import { AuthCreators } from "@/store/slices/auth"
import { store } from "@/store/store"

/** In ms. A stored access token is used if it is valid for longer than this. */
const REUSE_MARGIN = 3_600_000

/**
 * When a token expires. Counted from the last renewal if its time is known, as this device's clock
 * may differ from the server's. A token that can't be read has expired.
 */
const getExpiry = (token: string, fetchTime?: number) => {
  try {
    return fetchTime ? fetchTime + getTokenDurationSeconds(token) * 1000 : getTokenExpiry(token)
  } catch {
    return 0
  }
}

const secondsUntil = (time: number) => Math.round((time - Date.now()) / 1000)

const reuseToken = (jwt: string, jwtExp: number, refreshToken: string, refreshExp: number) => {
  getQueryClient().setQueryData<TokensEntry>(TOKENS_QUERY_KEYS, {
    data: {
      jwt,
      refreshToken,
      jwtExp,
      jwtExpiresIn: secondsUntil(jwtExp),
      refreshTokenExpiresIn: secondsUntil(refreshExp),
    },
  })
  setBearers(jwt)
}

const renewToken = async () => {
  const { data } = await getQueryClient().ensureQueryData<TokensEntry>({
    queryKey: TOKENS_QUERY_KEYS,
    queryFn: () => auth.refreshToken(),
  })
  store.dispatch(AuthCreators.authLogin({ token: data.jwt }))
}

/** Restores the stored session. If the token has to be renewed, that happens in the background. */
export const restoreSession = async () => {
  const { refreshToken, refreshFetchTime } = await getCredentials()
  if (!refreshToken || getExpiry(refreshToken) < Date.now()) {
    store.dispatch(AuthCreators.setIsLogged({ isLogged: false }))
    return
  }
  const { token } = store.getState().auth
  const jwtExp = token ? getExpiry(token, refreshFetchTime) : 0
  if (token && jwtExp - Date.now() > REUSE_MARGIN)
    return reuseToken(token, jwtExp, refreshToken, getExpiry(refreshToken, refreshFetchTime))
  // The cache reports a failure, and the app's own token query tries again.
  renewToken().catch(() => {})
}
