import { type QueryKey, useInfiniteQuery, useQuery } from "@tanstack/react-query"
import { useMemo } from "react"

import type { ExploreIndex } from "@/domain/contentKinds"
import { useLocale } from "@/store/localeHooks"

import { useOrderedCategories } from "./categories"
import type { ContentCardData } from "./contentCards"
import type { ContentCategory } from "./contentFormatters"
import { federatedMultiSearch } from "./contentSearch"
import { formatReadable } from "./emptyFields"
import { usePersonas } from "./personas"
import { readSearch, useSearchToken } from "./searchClient"
import { type ContentHit, formatHit } from "./searchHits"

type Payload = Parameters<typeof federatedMultiSearch>[0]["payload"]

/** A found document and the index that it is from. */
export interface FoundItem<Hit extends ContentHit = ContentHit> {
  item: Hit
  indexUid: string
}

const MOST_VIEWED = 3
const PAGE_SIZE = 20

const formatHits = (hits: readonly FoundItem[], categories: readonly ContentCategory[] | null) =>
  formatReadable(
    hits,
    ({ item, indexUid }): ContentCardData => formatHit(indexUid, item, categories ?? []),
  )

interface SearchOptions extends Payload {
  queryKey: QueryKey
  enabled?: boolean
  /** In ms, how long the answer is kept once no screen shows it. */
  gcTime?: number
}

/** One search over several indexes. */
export const useFederatedSearch = <Hit extends ContentHit>({
  enabled = true,
  queryKey,
  gcTime = 0,
  ...payload
}: SearchOptions) => {
  const { locale } = useLocale()
  const searchToken = useSearchToken(enabled)
  const { token = "" } = searchToken
  const query = useQuery({
    queryKey: [...queryKey, locale],
    queryFn: async ({ signal }) =>
      (await federatedMultiSearch<Hit>({ token, payload, signal, locale })).data,
    enabled: enabled && !!token,
    gcTime,
  })
  return { ...readSearch(query, searchToken), isFetching: query.isFetching }
}

interface MostViewedOptions {
  ageLevel?: number
  category?: number
  collections: ExploreIndex[]
  enabled?: boolean
}

const toList = (id?: number) => (id === undefined ? undefined : [id])

/** What most families read of an age or of a theme. */
export const useMostViewed = ({ ageLevel, category, collections, enabled }: MostViewedOptions) => {
  const categories = useOrderedCategories()
  const { data, ...search } = useFederatedSearch({
    queryKey: ["mostViewed", ageLevel, category, collections],
    ageLevel: toList(ageLevel),
    category: toList(category),
    collections,
    limit: MOST_VIEWED,
    sort: "recentViews:desc",
    enabled,
    gcTime: undefined,
  })
  return {
    ...search,
    data: useMemo(() => data && formatHits(data.hits, categories), [data, categories]),
  }
}

/** The filters of one of the searches that a list is made of. */
type Pass = Pick<Payload, "ageLevel" | "excludedAgeLevels">

interface Place {
  pass: number
  offset: number
}

interface Found {
  hits: FoundItem[]
  estimatedTotalHits: number
}

/**
 * Reads a page of a list that is made of several searches, one after the other. What the end of one
 * leaves free is filled from the next.
 */
export const readPage = async (
  passCount: number,
  search: (place: Place) => Promise<Found>,
  place: Place,
): Promise<{ hits: FoundItem[]; next?: Place }> => {
  const { hits } = await search(place)
  if (hits.length >= PAGE_SIZE)
    return { hits, next: { ...place, offset: place.offset + PAGE_SIZE } }
  if (place.pass + 1 >= passCount) return { hits }
  const rest = await readPage(passCount, search, { pass: place.pass + 1, offset: 0 })
  return { hits: [...hits, ...rest.hits], next: rest.next }
}

interface ListOptions {
  q: string
  passes: Pass[]
  category?: number[]
  collections: ExploreIndex[]
  enabled?: boolean
}

const usePagedSearch = ({ q, passes, category, collections, enabled = true }: ListOptions) => {
  const { locale } = useLocale()
  const categories = useOrderedCategories()
  const searchToken = useSearchToken(enabled)
  const { token = "" } = searchToken
  const list = JSON.stringify([passes, category, collections, locale])

  const query = useInfiniteQuery({
    queryKey: ["explorerSearch", list, q],
    queryFn: async ({ signal, pageParam }) => {
      const search = async (payload: Payload): Promise<Found> => {
        const shared = { q, category, collections, sort: "randomOrder:desc" }
        const call = { token, payload: { ...shared, ...payload }, signal, locale }
        return (await federatedMultiSearch<ContentHit>(call)).data
      }
      const isFirst = !pageParam.pass && !pageParam.offset
      const [page, all] = await Promise.all([
        readPage(
          passes.length,
          ({ pass, offset }) => search({ ...passes[pass], limit: PAGE_SIZE, offset }),
          pageParam,
        ),
        // With the first page the number of all results is asked for.
        isFirst ? search({ ...(passes.length === 1 && passes[0]), limit: 1 }) : undefined,
      ])
      return { ...page, count: all?.estimatedTotalHits ?? 0 }
    },
    initialPageParam: { pass: 0, offset: 0 },
    getNextPageParam: ({ next }) => next,
    enabled: enabled && !!token,
    // While one types, the last results stay until the next are here; those of another list don't.
    placeholderData: (previous, previousQuery) =>
      previousQuery?.queryKey[1] === list ? previous : undefined,
  })

  const { data, ...state } = readSearch(query, searchToken)
  const pages = data?.pages
  return {
    ...state,
    data: useMemo(
      () =>
        pages &&
        formatHits(
          pages.flatMap(({ hits }) => hits),
          categories,
        ),
      [pages, categories],
    ),
    count: pages?.[0].count ?? 0,
    isFetchingNextPage: query.isFetchingNextPage,
    fetchNextPage: () => {
      if (query.hasNextPage && !query.isFetchingNextPage) void query.fetchNextPage()
    },
  }
}

type ExplorerOptions = Omit<ListOptions, "q" | "passes">

/** Everything of some age levels. */
export const useExplorerSearch = (
  q: string,
  { ageLevels, ...options }: ExplorerOptions & { ageLevels: number[] },
) => usePagedSearch({ ...options, q, passes: [{ ageLevel: ageLevels }] })

/** Everything, what fits the ages of the family first. */
export const useSearchWithPreferredPersonas = (q: string, options: ExplorerOptions) => {
  const ids = usePersonas({ withNext: true }).map(({ id }) => id)
  const passes = ids.length ? [{ ageLevel: ids }, { excludedAgeLevels: ids }] : [{}]
  return usePagedSearch({ ...options, q, passes })
}
