/*
 * Hands the search token, the locale and the remaining arguments to multiSearch as one query. It
 * runs once there is a token, and readSearch joins its state with the token's for the caller.
 */
import { keepPreviousData, type QueryKey, useQuery } from "@tanstack/react-query"

import { useLocale } from "@/store/localeHooks"

import { multiSearch } from "./contentSearch"
import { readSearch, useSearchToken } from "./searchClient"
import type { ContentHit } from "./searchHits"

type Payload = Parameters<typeof multiSearch>[0]["payload"]

/** Searches several indexes; the last result stays until the next one is here. */
export const useMultiSearch = ({
  enabled = true,
  queryKey,
  ...payload
}: Payload & { enabled?: boolean; queryKey: QueryKey }) => {
  const { locale } = useLocale()
  const searchToken = useSearchToken(enabled)
  const { token = "" } = searchToken
  const query = useQuery({
    queryKey,
    // Payload and locale aren't added to the key, so the caller's queryKey must differ whenever
    // they do.
    queryFn: ({ signal }) => multiSearch<ContentHit>({ token, payload, signal, locale }),
    enabled: enabled && !!token,
    gcTime: 0,
    placeholderData: keepPreviousData,
  })
  return { ...readSearch(query, searchToken), error: query.error }
}
