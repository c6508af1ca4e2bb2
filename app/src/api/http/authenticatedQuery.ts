import {
  type InfiniteData,
  type MutationFunctionContext,
  type Query,
  type QueryClient,
  type QueryFunctionContext,
  type QueryKey,
  type SkipToken,
  type UseInfiniteQueryOptions,
  type UseMutationOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from "@tanstack/react-query"
import { useRef, useState } from "react"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { duringSession } from "../session/duringSession"
import { getCachedToken, getValidTokens, invalidateTokens } from "../session/tokens"
import { getErrorStatus } from "./errors"
import { type WriteKeys, writeWithKeys } from "./writeKeys"

export const USER_QUERY_KEYS = { detail: ["appUser"], intercom: ["appUserIntercom"] }

type WithToken<Context> = Context & { token?: string }

/** The token with which a query was refused first, kept until it succeeds. */
const refusedTokens = new WeakMap<Query, string | undefined>()

/**
 * Renews the tokens after a 401; the token observer then refetches what was refused. If the new
 * token is refused as well, the tokens aren't the reason and nothing is renewed.
 */
const handleRefusal = (client: QueryClient, query: Query, token?: string) => {
  if (refusedTokens.has(query) && refusedTokens.get(query) !== token) return
  refusedTokens.set(query, token)
  void invalidateTokens(client)
}

/** Runs a query's request with a valid token. */
const runInSession = async <Data>(
  { client, queryKey }: { client: QueryClient; queryKey: QueryKey },
  request: (token?: string) => Data | Promise<Data>,
): Promise<Data> => {
  const { jwt } = await getValidTokens(client)
  const query = client.getQueryCache().find({ queryKey })
  try {
    const data = await request(jwt)
    if (query) refusedTokens.delete(query)
    return data
  } catch (error) {
    if (getErrorStatus(error) !== 401) throw error
    const newest = getCachedToken(client)
    // The tokens were renewed while the request was under way.
    if (newest !== jwt) return request(newest)
    if (query) handleRefusal(client, query, jwt)
    throw error
  }
}

/** Makes a query function for callers that run several queries at once. */
export const inSession =
  <Data>(request: () => Promise<Data>) =>
  (context: QueryFunctionContext) =>
    runInSession(context, request)

/** One function for the life of the component, so that only new data are selected from again. */
const useReportedSelect = <Data, Selected>(select?: (data: Data) => Selected) => {
  const newest = useRef(select)
  newest.current = select ?? newest.current
  const [reported] = useState(
    () =>
      select &&
      ((data: Data) => {
        try {
          return (newest.current ?? select)(data)
        } catch (error) {
          captureException(error)
          throw error
        }
      }),
  )
  return reported
}

type AuthenticatedQueryOptions<Data, Selected, Key extends QueryKey> = Omit<
  UseQueryOptions<Data, unknown, Selected, Key>,
  "queryFn"
> & {
  queryFn?: ((context: WithToken<QueryFunctionContext<Key>>) => Data | Promise<Data>) | SkipToken
}

/** Reads server data of the signed-in user. The query function receives a valid `token`. */
export const useAuthenticatedQuery = <Data, Selected = Data, Key extends QueryKey = QueryKey>({
  queryFn,
  select,
  ...options
}: AuthenticatedQueryOptions<Data, Selected, Key>) =>
  useQuery<Data, unknown, Selected, Key>({
    ...options,
    select: useReportedSelect(select),
    // Not copied: reading the context's `signal` would make the query cancellable.
    queryFn:
      typeof queryFn === "function"
        ? context => runInSession(context, token => queryFn(Object.assign(context, { token })))
        : queryFn,
  })

/** The same for a list that is read page by page. Its page function takes the clients' token. */
export const useInfiniteAuthenticatedQuery = <
  Page,
  PageParam,
  Selected = InfiniteData<Page, PageParam>,
  Key extends QueryKey = QueryKey,
>({
  queryFn,
  select,
  ...options
}: UseInfiniteQueryOptions<Page, unknown, Selected, Key, PageParam>) =>
  useInfiniteQuery<Page, unknown, Selected, Key, PageParam>({
    ...options,
    select: useReportedSelect(select),
    queryFn:
      typeof queryFn === "function"
        ? context => runInSession(context, () => queryFn(context))
        : queryFn,
  })

type MutationCallOptions<Data, Variables, Result> = Omit<
  UseMutationOptions<Data, unknown, Variables, Result>,
  "mutationFn"
> & {
  mutationFn: (
    variables: Variables,
    context: WithToken<MutationFunctionContext>,
  ) => Data | Promise<Data>
}

/** The `meta` of writes whose screen tells the user itself when they fail. */
export const TOLD_BY_SCREEN = { failureMessage: false } as const

/**
 * Writes to a server; `mutationFn` receives a valid `token` while the user is signed in. A failure
 * is shown to the user: `meta.failureMessage` says how.
 *
 * Once the session has ended, a late response changes nothing: no callback runs, and `mutateAsync`
 * never settles. Once the screen has unmounted, the callbacks given here still run, as they keep cache
 * and store right; those given to `mutate` are the screen's own and don't.
 */
export const useMutationCall = <Data, Variables = void, Result = unknown>({
  mutationFn,
  onError,
  ...options
}: MutationCallOptions<Data, Variables, Result>) => {
  const isLogged = useAppSelector(state => state.auth.isLogged)
  const store = useAppStore()
  const [writeKeys] = useState<WriteKeys>(() => new Map())
  return useMutation<Data, unknown, Variables, Result>({
    ...options,
    mutationFn: (variables, context) =>
      duringSession(store, async () => {
        const tokens = isLogged ? await getValidTokens(context.client) : undefined
        return writeWithKeys(writeKeys, () =>
          mutationFn(variables, { ...context, token: tokens?.jwt }),
        )
      }),
    onError: async (error, variables, result, context) => {
      await onError?.(error, variables, result, context)
      if (getErrorStatus(error) === 401) void invalidateTokens(context.client)
    },
  })
}
