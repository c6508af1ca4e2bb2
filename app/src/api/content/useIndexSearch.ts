import { keepPreviousData, type QueryKey, useQuery } from "@tanstack/react-query"

import { isTransportFailure } from "../http/errors"
import { useSearchToken } from "./searchClient"

interface IndexSearch<Data> {
  /** What is searched for. */
  queryKey: QueryKey
  search: (call: { token: string; signal: AbortSignal }) => Promise<Data>
  enabled?: boolean
}

/** Searches one index; the last result stays until the next one is here. */
export const useIndexSearch = <Data>({ queryKey, search, enabled = true }: IndexSearch<Data>) => {
  const searchToken = useSearchToken(enabled)
  const { token = "", isError: hasNoToken } = searchToken
  const query = useQuery({
    queryKey,
    queryFn: ({ signal }) => search({ token, signal }),
    enabled: enabled && !!token,
    placeholderData: keepPreviousData,
  })
  const { data, isPlaceholderData } = query
  const failureReason = hasNoToken ? searchToken.failureReason : query.failureReason
  const isWaiting =
    (enabled && !data && !token) || (isPlaceholderData && isTransportFailure(failureReason))
  return {
    ...query,
    failureReason,
    isLoading: !hasNoToken && (query.isLoading || isWaiting),
    // What a former text has found is no answer to this one.
    isLoadingError: query.isLoadingError || (hasNoToken && (!data || isPlaceholderData)),
    refetch: () => void (token ? query.refetch() : searchToken.refetch()),
  }
}
