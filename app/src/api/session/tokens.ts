import { type QueryClient, queryOptions, useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"
import { firstDraw } from "@/platform/start/firstDraw"
import { useAppDispatch } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { getErrorStatus } from "../http/errors"
import { auth } from "./auth"
import { setBearers } from "./bearers"
import { type AccessTokens, getAccessData } from "./credentials"

export const TOKENS_QUERY_KEYS = ["accessToken"]

const DEFAULT_LIFETIME = 300
const MOST_RETRIES = 3

/** What the cache holds: the answer of a renewal, or only its data when put there at sign-in. */
export interface TokensEntry {
  data: AccessTokens
}

const tokensQuery = queryOptions({
  queryKey: TOKENS_QUERY_KEYS,
  queryFn: (): Promise<TokensEntry> => auth.refreshToken(),
  retry: (failures, error) => getErrorStatus(error) !== 401 && failures < MOST_RETRIES,
})

const selectTokens = ({ data }: TokensEntry) => ({
  ...data,
  accessData: data.jwt ? getAccessData(data.jwt) : undefined,
})

/** Asks again for what the server refused with an older token. */
const refetchRefused = (client: QueryClient) =>
  client.refetchQueries({
    type: "active",
    predicate: ({ state, queryKey }) =>
      queryKey !== TOKENS_QUERY_KEYS &&
      state.status === "error" &&
      getErrorStatus(state.error) === 401,
  })

/**
 * The tokens of the session. Enabled, by the app shell alone, it renews them in time and closes the
 * session when the server refuses.
 */
export const useTokens = ({ enabled } = { enabled: false }) => {
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const tokens = useQuery({
    ...tokensQuery,
    enabled,
    select: selectTokens,
    refetchInterval: ({ state }) =>
      (3 * (state.data?.data.jwtExpiresIn ?? DEFAULT_LIFETIME) * 1000) / 4,
  })
  const jwt = tokens.data?.jwt
  const isRefused = getErrorStatus(tokens.error) === 401

  useEffect(() => {
    if (!enabled || !jwt) return
    dispatch(AuthCreators.authLogin({ token: jwt }))
    void refetchRefused(client)
  }, [client, dispatch, enabled, jwt])

  useEffect(() => {
    if (!enabled || !isRefused) return
    dispatch(AuthCreators.setIsLogged({ password: true, isLogged: false }))
    setBearers("")
  }, [dispatch, enabled, isRefused])

  return tokens
}

/** Makes the token observer renew the tokens, unless it is doing so already. */
export const invalidateTokens = (client: QueryClient) =>
  client.invalidateQueries({ queryKey: TOKENS_QUERY_KEYS }, { cancelRefetch: false })

/**
 * Renews the tokens after their claims have changed on the server. If that fails they stay as they
 * are.
 */
export const renewTokens = (client: QueryClient) =>
  client.fetchQuery({ ...tokensQuery, staleTime: 0 }).catch(() => undefined)

export const getCachedToken = (client: QueryClient) =>
  client.getQueryData<TokensEntry>(TOKENS_QUERY_KEYS)?.data.jwt

/** Tokens that are good for a request now. Callers at the same moment share one renewal. */
export const getValidTokens = async (client: QueryClient): Promise<AccessTokens> => {
  // No request goes out earlier, and by then the tokens could have expired.
  await firstDraw
  // The caller's request has its own retries; a write offline fails at once.
  const query = { ...tokensQuery, retry: false }
  const { data } = await client.ensureQueryData(query)
  if (!data.jwtExp || data.jwtExp >= Date.now()) return data
  const renewed = await client.fetchQuery({ ...query, staleTime: 0.9 * data.jwtExpiresIn * 1000 })
  if (renewed.data.jwt) setBearers(renewed.data.jwt)
  return renewed.data
}
