/*
 * Runs a search as a query that waits for a search token, and merges the state of both into one
 * result. Without a token the query is off and its own flags can't tell waiting from failure, so
 * the token's state fills in.
 */
import {
  keepPreviousData,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from "@tanstack/react-query"

import { isTransportFailure } from "../http/errors"
import { useSearchToken } from "./searchClient"

interface IndexSearch<Data> {
  /** What is searched for. */
  queryKey: QueryKey
  search: (call: { token: string; signal: AbortSignal }) => Promise<Data>
  enabled?: boolean
  /** Shown until the next result arrives; by default the last result. */
  placeholderData?: UseQueryOptions<Data>["placeholderData"]
}

export const useIndexSearch = <Data>({
  queryKey,
  search,
  enabled = true,
  placeholderData = keepPreviousData,
}: IndexSearch<Data>) => {
  const searchToken = useSearchToken(enabled)
  const { token = "", isError: hasNoToken } = searchToken
  const query = useQuery({
    queryKey,
    queryFn: ({ signal }) => search({ token, signal }),
    enabled: enabled && !!token,
    placeholderData,
  })
  const { data, isPlaceholderData } = query
  const failureReason = hasNoToken ? searchToken.failureReason : query.failureReason
  const isWaiting =
    (enabled && !data && !token) || (isPlaceholderData && isTransportFailure(failureReason))
  return {
    ...query,
    failureReason,
    isLoading: !hasNoToken && (query.isLoading || isWaiting),
    // Results for the previous text aren't shown for this one.
    isLoadingError: query.isLoadingError || (hasNoToken && (!data || isPlaceholderData)),
    // Without a token only that is asked for again; its arrival turns the query on.
    refetch: () => void (token ? query.refetch() : searchToken.refetch()),
  }
}
