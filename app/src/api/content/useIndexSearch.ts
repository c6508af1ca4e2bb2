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
  /** Stands until the next result is here; else the last one does. */
  placeholderData?: UseQueryOptions<Data>["placeholderData"]
}

/** Searches one index. */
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
    // What a former text has found is no answer to this one.
    isLoadingError: query.isLoadingError || (hasNoToken && (!data || isPlaceholderData)),
    refetch: () => void (token ? query.refetch() : searchToken.refetch()),
  }
}
