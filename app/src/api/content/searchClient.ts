import type { UseQueryResult } from "@tanstack/react-query"
import type { AxiosRequestConfig } from "axios"

import type { ExploreIndex, ToolsIndex } from "@/domain/contentKinds"
import type { UserLocale } from "@/domain/locale"
import { useLocale } from "@/store/localeHooks"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { captureQueryError } from "../http/errorReports"
import { isTransportFailure } from "../http/errors"
import { type ApiResponse, loadTransport } from "../http/http"
import { httpGet } from "../http/mainClient"
import { QUERY_OPTIONS } from "../http/queryClient"
import { resolvePayloadLocale } from "./contentLocale"
import { dropEmptyFields } from "./emptyFields"

/** The token is given up this much before its end. */
const TOKEN_MARGIN = 10_000

interface SearchTokenResponse {
  token?: string
  /** In ms. */
  duration: number
  /** In ms since the epoch. */
  tokenValidUntil: number
}

export const getSearchToken = async () => {
  const answer = await httpGet<Omit<SearchTokenResponse, "tokenValidUntil">>({
    url: "/apifo/search/token",
  })
  const { token, duration } = answer.data
  const tokenValidUntil = Date.now() + (token ? duration - TOKEN_MARGIN : -1)
  return { ...answer, data: { ...answer.data, tokenValidUntil } }
}

const getRefetchInterval = (data?: SearchTokenResponse) =>
  data?.token
    ? Math.min((data.duration * 3) / 4, QUERY_OPTIONS.SEARCH_STALE_TIME)
    : QUERY_OPTIONS.SEARCH_STALE_TIME

/** The token for the search service, while it is valid: searches wait for it, or fail with it. */
export const useSearchToken = (hasSearch: boolean) => {
  const { locale } = useLocale()
  const { data, isStale, isError, failureReason, refetch } = useAuthenticatedQuery({
    queryKey: ["SearchToken", locale],
    queryFn: getSearchToken,
    enabled: hasSearch,
    // Outdated with its token, so that a return from the background fetches a new one at once.
    staleTime: ({ state }) =>
      Math.min(
        QUERY_OPTIONS.SEARCH_STALE_TIME,
        (state.data?.data.tokenValidUntil ?? 0) - state.dataUpdatedAt,
      ),
    refetchOnWindowFocus: true,
    refetchInterval: ({ state }) => getRefetchInterval(state.data?.data),
  })
  const { token, tokenValidUntil = 0 } = data?.data ?? {}
  // A token that was only not renewed in time still serves to its end.
  const validToken = isStale && tokenValidUntil <= Date.now() ? undefined : token
  const hasFailed = isError || isTransportFailure(failureReason)
  return { token: validToken, isError: hasFailed && !validToken, failureReason, refetch }
}

type SearchReading<Data> = Pick<
  UseQueryResult<Data>,
  "data" | "isPending" | "isPlaceholderData" | "isError" | "failureReason" | "refetch"
>

/** What a search has found, or how far it is, together with the token it waits for. */
export const readSearch = <Data>(
  query: SearchReading<Data>,
  { token, isError, refetch }: ReturnType<typeof useSearchToken>,
) => {
  const isWaiting = query.isPending || query.isPlaceholderData
  // Without a network the next attempts won't help: that is said at once.
  const hasFailed =
    query.isError || (isWaiting && (isError || isTransportFailure(query.failureReason)))
  return {
    // Results for the previous text aren't shown for this one.
    data: hasFailed && query.isPlaceholderData ? undefined : query.data,
    isPending: query.isPending && !hasFailed,
    isError: hasFailed,
    refetch: () => void (token ? query.refetch() : refetch()),
  }
}

export const useGetSearchToken = (hasSearch: boolean) => useSearchToken(hasSearch).token

export interface SearchRequest extends Pick<AxiosRequestConfig, "url" | "method" | "signal"> {
  data?: unknown
}

export const SearchClient = async <Data>(
  token: string,
  request: SearchRequest,
): Promise<ApiResponse<Data>> => {
  try {
    const { searchTransport } = await loadTransport()
    const { data, status, statusText, config } = await searchTransport.request<Data>({
      ...request,
      headers: { Authorization: `Bearer ${token}` },
    })
    return {
      data: dropEmptyFields(data),
      status,
      statusText,
      config: { params: config.params },
    }
  } catch (error) {
    captureQueryError(error)
    throw error
  }
}

export type SearchIndex = ExploreIndex | ToolsIndex | "foods"

export const MEILISEARCH_INDEX_TO_PAYLOAD_COLLECTION: Record<SearchIndex, string> = {
  "daily-tips": "daily-tip",
  "ferti-tips": "ferti-tip",
  foods: "food",
  guides: "guide",
  masterclasses: "masterclass",
  "item-suggestions": "item-suggestion",
  "partner-videos": "partner-video",
  posts: "post",
  "pregnancy-questions": "pregnancy-question",
  programs: "program",
  recipes: "recipe",
  "weekly-tips": "weekly-tip",
}

const LOCALE_MARK = "____"

export const resolvePayloadLocaleForMeilisearchIndex = (locale: UserLocale, index: SearchIndex) =>
  resolvePayloadLocale(locale, MEILISEARCH_INDEX_TO_PAYLOAD_COLLECTION[index])

/** The service keeps one index for each kind and language. */
export const indexNameByLocale = (index: SearchIndex, locale: UserLocale) =>
  `${index}${LOCALE_MARK}${resolvePayloadLocaleForMeilisearchIndex(locale, index)}`

export const getIndexName = (indexNameWithLocale: string) =>
  indexNameWithLocale.split(LOCALE_MARK)[0]
