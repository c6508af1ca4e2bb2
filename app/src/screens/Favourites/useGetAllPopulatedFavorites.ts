/*
 * Joins the user's bookmarks with the content they point to. The record of favourites holds only
 * ids and dates, so its ids are sent to a search across all indexes, and the hits are put back
 * together with their dates. The search text narrows the same request. The result is sorted once
 * by bookmark and once by last reading.
 */
import { useEffect, useMemo, useRef, useState } from "react"

import { useOrderedCategories } from "@/api/content/categories"
import type { ContentCardData } from "@/api/content/contentCards"
import { formatReadable } from "@/api/content/emptyFields"
import type { FavoritesWithDates } from "@/api/content/favouriteRecords"
import { useGetAllFavorites } from "@/api/content/favourites"
import { type ContentHit, formatHit } from "@/api/content/searchHits"
import { useMultiSearch } from "@/api/content/useMultiSearch"
import { ExploreIndex, FavoriteType } from "@/domain/contentKinds"

/** The search index for each kind of favourite. */
const INDEXES: [FavoriteType, ExploreIndex][] = [
  [FavoriteType.dailyTips, ExploreIndex.DailyTips],
  [FavoriteType.fertiTips, ExploreIndex.FertiTips],
  [FavoriteType.posts, ExploreIndex.Posts],
  [FavoriteType.guides, ExploreIndex.Guides],
  [FavoriteType.masterclasses, ExploreIndex.Masterclasses],
  [FavoriteType.partnerVideos, ExploreIndex.PartnerVideos],
  [FavoriteType.programs, ExploreIndex.Programs],
  [FavoriteType.weeklyTips, ExploreIndex.WeeklyTips],
]

/** An id that no item has. Without any id, the search would return everything. */
const NO_ITEM = -1

export type PopulatedFavorite = ContentCardData & { bookmarkedAt: Date; lastViewedAt: Date }

interface SearchResult {
  indexUid: string
  hits: ContentHit[]
}

/** The favourites that the search found, each with its dates. */
export const populateFavorites = (
  record: FavoritesWithDates,
  results: readonly SearchResult[],
  categories: Parameters<typeof formatHit>[2] = [],
): PopulatedFavorite[] =>
  INDEXES.flatMap(([kind, index]) => {
    // An index may be absent from the results, and then its kind adds nothing.
    const hits = results.find(({ indexUid }) => indexUid === index)?.hits ?? []
    const cards = new Map(
      formatReadable(hits, hit => [hit.entryId, formatHit(index, hit, categories)] as const),
    )
    // Walks through the record rather than the hits, because the dates are there. A kind may be
    // absent from the record as well.
    return (record[kind] ?? []).flatMap(({ id, bookmarkedAt, lastViewedAt }) => {
      const card = cards.get(id)
      // No card means that the item doesn't match the search text or wasn't returned, so it is
      // left out.
      if (!card) return []
      // A favourite that was never read gets the start of 1970 and so sorts behind those that
      // were.
      const dates = {
        bookmarkedAt: new Date(bookmarkedAt),
        lastViewedAt: new Date(lastViewedAt ?? 0),
      }
      return [{ ...card, ...dates }]
    })
  })

/**
 * Copies before sorting, since sort changes its array and both orders are made from the same one.
 */
const newestFirst = (
  favorites: readonly PopulatedFavorite[],
  date: "bookmarkedAt" | "lastViewedAt",
) => [...favorites].sort((one, other) => other[date].getTime() - one[date].getTime())

/**
 * The favourites at the time when the screen was opened, so that a card stays when its mark is
 * removed. They are loaded again once, as they may have changed on another phone.
 */
const useFavoritesRecord = () => {
  // Switched off here, so that loading starts only through refetch. Data that is already known is
  // still returned.
  const { data, isError, refetch } = useGetAllFavorites({ enabled: false })
  const first = useRef<FavoritesWithDates>(undefined)
  // Keeps the first data seen and ignores later changes. This also picks up the data of a retry
  // after a failed first load, as only the effect below sets the newest record.
  first.current ??= data
  const [newest, setNewest] = useState<FavoritesWithDates>()

  useEffect(() => {
    void refetch().then(answer => answer.data && setNewest(answer.data))
  }, [refetch])

  return { record: newest ?? first.current, isError, refetch }
}

/** What the user has bookmarked; `q` keeps only what matches it. */
export const useGetAllPopulatedFavorites = (q: string) => {
  const { record, ...favorites } = useFavoritesRecord()
  const categories = useOrderedCategories() ?? undefined
  const { ids, limits } = useMemo(() => {
    // With posts 4 and 9 and no guides, the posts get ids [4, 9] and limit 2, the guides [-1] and
    // limit 1. The limit follows the number of ids, so no favourite is cut off.
    const byIndex = INDEXES.map(([kind, index]) => {
      const found = (record?.[kind] ?? []).map(({ id }) => id)
      return [index, found.length ? found : [NO_ITEM]] as const
    })
    return {
      ids: Object.fromEntries(byIndex),
      limits: Object.fromEntries(byIndex.map(([index, found]) => [index, found.length])),
    }
  }, [record])

  // Waits for the record, and has both ids and text in its key, so a change of either counts as a
  // new search.
  const search = useMultiSearch({
    queryKey: [
      "getAllPopulatedFavorites",
      ...Object.entries(ids).flatMap(([index, found]) => [index, found.join()]),
      q,
    ],
    enabled: !!record,
    collections: INDEXES.map(([, index]) => index),
    ids,
    limits,
    q,
  })
  const results = search.data?.data.results
  const populated = useMemo(
    () => (record && results ? populateFavorites(record, results, categories) : []),
    [record, results, categories],
  )
  // A failed reload of the favourites doesn't matter as long as there is a record to show.
  const isError = search.isError || (!record && favorites.isError)
  return {
    isEmpty: !!record && INDEXES.every(([kind]) => !record[kind]?.length),
    isPending: !isError && (!record || search.isPending),
    isError,
    bookmarked: useMemo(() => newestFirst(populated, "bookmarkedAt"), [populated]),
    lastViewed: useMemo(() => newestFirst(populated, "lastViewedAt"), [populated]),
    // Repeats the step that failed: the search if there is a record, otherwise the loading of the
    // favourites.
    refetch: () => void (record ? search.refetch() : favorites.refetch()),
  }
}
