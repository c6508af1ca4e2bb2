/*
 * Turns sorted favourites into the sections of the list: one for the items read last, then one for
 * each year, with the month as a heading inside. While loading, sections of the same shape hold
 * placeholders instead. The functions don't sort, so they count on the caller for the order.
 */
import type { TFunction } from "i18next"

import type { ContentCardData } from "@/api/content/contentCards"
import type { ContentType } from "@/domain/contentKinds"
import { MONTH_KEYS } from "@/domain/dateNames"
import { capitalize } from "@/domain/text"

import type { PopulatedFavorite } from "./useGetAllPopulatedFavorites"

const MOST_RECENT = 3
const RECENT_PLACEHOLDERS = 3
const YEAR_PLACEHOLDERS = 2

export interface FavoriteItem {
  key: string
  /** Set for the first item of each month, as its heading. */
  month?: string
  /** Undefined while it loads. */
  card?: ContentCardData
}

export interface FavoriteSection {
  title: string
  data: FavoriteItem[]
}

/**
 * Uses the month in the phone's time zone, as does the year in groupByYear, so both change at the
 * same moment.
 */
const getMonth = (date: Date, t: TFunction) =>
  capitalize(t(`COMMON.MONTHS.LONG.${MONTH_KEYS[date.getMonth()]}`))

/**
 * The dates are taken off, so the card holds only what ContentCard is given. The key joins type
 * and id, as in "article1", because an id may occur in several kinds.
 */
const toItem = (
  { bookmarkedAt: _, lastViewedAt: __, ...card }: PopulatedFavorite,
  month?: string,
): FavoriteItem => ({ key: `${card.type}${card.id}`, month, card })

/** One section for each year, in the order of the list. */
const groupByYear = (favorites: readonly PopulatedFavorite[], t: TFunction) => {
  const sections: FavoriteSection[] = []
  let lastMonth = ""
  for (const favorite of favorites) {
    const year = String(favorite.bookmarkedAt.getFullYear())
    // Only the last section is compared, so an unsorted list would get the same year twice.
    const isNewYear = sections.at(-1)?.title !== year
    if (isNewYear) sections.push({ title: year, data: [] })
    const month = getMonth(favorite.bookmarkedAt, t)
    // The year counts too: if March 2025 follows directly on March 2026, the name is the same but
    // a heading is still needed.
    const isNewMonth = isNewYear || month !== lastMonth
    sections.at(-1)?.data.push(toItem(favorite, isNewMonth ? month : undefined))
    lastMonth = month
  }
  return sections
}

/**
 * Only the first placeholder, at place 0, carries the month.
 */
const getPlaceholders = (count: number, month?: string): FavoriteItem[] =>
  Array.from({ length: count }, (_, place) => ({
    key: `loading-${place}`,
    month: place ? undefined : month,
  }))

const getLoadingSections = (t: TFunction, now = new Date()): FavoriteSection[] => [
  { title: t("EXPLORER.FAVORITES.RECENT"), data: getPlaceholders(RECENT_PLACEHOLDERS) },
  {
    title: String(now.getFullYear()),
    data: getPlaceholders(YEAR_PLACEHOLDERS, getMonth(now, t)),
  },
]

interface AllFavorites {
  /** The newest bookmark first. */
  bookmarked: readonly PopulatedFavorite[]
  /** The last one read first. */
  lastViewed: readonly PopulatedFavorite[]
  isSearch: boolean
  isLoading: boolean
  t: TFunction
}

export const formatAllFavoritesData = ({
  bookmarked,
  lastViewed,
  isSearch,
  isLoading,
  t,
}: AllFavorites): FavoriteSection[] => {
  // Comes before the other checks, as the lists are still empty while loading and would give no
  // sections.
  if (isLoading) return getLoadingSections(t)
  const years = groupByYear(bookmarked, t)
  // During a search only the matches by year are shown. Without this check, an empty list would
  // still get a "recent" heading and hide the empty view.
  if (isSearch || !lastViewed.length) return years
  // No month is passed, since these items are ordered by reading and not by bookmark.
  const recent = lastViewed.slice(0, MOST_RECENT).map(favorite => toItem(favorite))
  return [{ title: t("EXPLORER.FAVORITES.RECENT"), data: recent }, ...years]
}

/** The favourites of some kinds, without those read last. */
export const formatFilteredFavoritesData = (
  types: readonly ContentType[],
  { bookmarked, isLoading, t }: Pick<AllFavorites, "bookmarked" | "isLoading" | "t">,
) =>
  isLoading
    ? getLoadingSections(t).slice(1)
    : groupByYear(
        bookmarked.filter(({ type }) => types.includes(type)),
        t,
      )
