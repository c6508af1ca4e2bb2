/*
 * Tests how favourites are matched with search hits and then grouped into titled sections.
 * Sections are reduced to short strings, so that a month heading shows up as a prefix of the
 * item's key.
 */
import type { FavoritesWithDates } from "@/api/content/favouriteRecords"

import { formatAllFavoritesData, formatFilteredFavoritesData } from "./favoriteSections"
import { type PopulatedFavorite, populateFavorites } from "./useGetAllPopulatedFavorites"

/**
 * Returns the last part of a key in lower case, so "EXPLORER.FAVORITES.RECENT" gives "recent" and
 * no translations need loading.
 */
const t = ((key: string) => key.split(".").at(-1)?.toLowerCase()) as never

/**
 * A day with a time but no zone is read as local time. Noon therefore keeps its month in whatever
 * zone the tests run.
 */
const favorite = (id: number, day: string, type: PopulatedFavorite["type"] = "article") => ({
  type,
  id,
  title: `Title ${id}`,
  bookmarkedAt: new Date(day),
  lastViewedAt: new Date(0),
})

const bookmarked = [
  favorite(1, "2026-03-20T12:00"),
  favorite(2, "2026-03-02T12:00", "guide"),
  favorite(3, "2026-01-02T12:00"),
  favorite(4, "2025-01-02T12:00"),
]
const all = { bookmarked, lastViewed: bookmarked, isSearch: false, isLoading: false, t }

const describeSections = (sections: ReturnType<typeof formatAllFavoritesData>) =>
  sections.map(({ title, data }) => [
    title,
    ...data.map(({ key, month }) => (month ? `${month}: ${key}` : key)),
  ])

test("favourites stand by years and months, below those read last", () => {
  // The guide has no heading as it follows another item of March, and the fourth favourite is
  // missing from the recent ones, which end at three.
  expect(describeSections(formatAllFavoritesData(all))).toEqual([
    ["recent", "article1", "guide2", "article3"],
    ["2026", "March: article1", "guide2", "January: article3"],
    ["2025", "January: article4"],
  ])
  expect(formatAllFavoritesData({ ...all, isSearch: true })[0].title).toBe("2026")
  // With the article filtered out, the guide is the first of March and takes over the heading.
  expect(describeSections(formatFilteredFavoritesData(["guide"], all))).toEqual([
    ["2026", "March: guide2"],
  ])
})

test("placeholders stand where the favourites will, and nothing where there are none", () => {
  const loading = formatAllFavoritesData({ ...all, isLoading: true })
  expect(loading.map(({ data }) => data.length)).toEqual([3, 2])
  expect(loading.flatMap(({ data }) => data).every(({ card }) => !card)).toBe(true)
  expect(formatAllFavoritesData({ ...all, bookmarked: [], lastViewed: [] })).toEqual([])
})

test("a favourite that the search doesn't find is left out", () => {
  // Id 1 is used by both a post and a guide, but only the guide has a hit. This shows that ids are
  // matched within their own kind.
  const entry = { bookmarkedAt: "2026-01-01T00:00:00Z", lastViewedAt: null }
  const record: FavoritesWithDates = {
    posts: [
      { id: 1, ...entry },
      { id: 2, ...entry },
    ],
    guides: [{ id: 1, ...entry }],
  }
  const results = [
    { indexUid: "guides", hits: [{ entryId: 1, title: "Guide" }] },
    { indexUid: "posts", hits: [{ entryId: 2, title: "Article" }] },
  ]
  const found = populateFavorites(record, results)
  // The kinds come in the order of the index table, not in that of the results, where guides stand
  // first.
  expect(found.map(({ type, id }) => [type, id])).toEqual([
    ["article", 2],
    ["guide", 1],
  ])
  expect(found[0].lastViewedAt.getTime()).toBe(0)
})
