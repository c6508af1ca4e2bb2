/*
 * Keeps the dated favourites of each type as immutable lists and derives from them a quick lookup
 * by content type and id. Adding, removing and stamping a view return a new object and leave the
 * one passed in as it was. The lookup relies on this: it is remembered for each favourites object,
 * so an object changed in place would go on giving its old flags.
 */
import { type ContentType, contentTypeFromFavoriteType, FavoriteType } from "@/domain/contentKinds"

export interface FavoriteEntry {
  id: number
  /** ISO 8601, like the next. */
  bookmarkedAt: string
  lastViewedAt: string | null
}

export type FavoritesWithDates = Readonly<Partial<Record<FavoriteType, readonly FavoriteEntry[]>>>

/** For each kind the ids of the favourites. */
export type FavoriteFlags = Record<ContentType, Record<number, true>>

const ALL_KINDS = Object.values(FavoriteType)

/**
 * Has an empty list for each type, so an update can start before any favourites have been read.
 */
const NO_FAVORITES: FavoritesWithDates = Object.fromEntries(ALL_KINDS.map(kind => [kind, []]))

export const updateFavorites = (
  favorites: FavoritesWithDates = NO_FAVORITES,
  type: FavoriteType,
  id: number,
  isAdded: boolean,
  isViewed = false,
): FavoritesWithDates => {
  const entries = favorites[type] ?? []
  const isKnown = entries.some(entry => entry.id === id)
  // Removing an id that isn't in the list still gives a new object, with equal content.
  if (!isAdded) return { ...favorites, [type]: entries.filter(entry => entry.id !== id) }
  // An item that is already a favourite keeps its entry and both dates; isViewed has no effect on
  // it.
  if (isKnown) return { ...favorites, [type]: entries }
  // Read once, so that an item seen before gets the same moment for both dates.
  const now = new Date().toISOString()
  const added = { id, bookmarkedAt: now, lastViewedAt: isViewed ? now : null }
  return { ...favorites, [type]: [...entries, added] }
}

/** Stamps the last view of an item, if it is a favourite. */
export const setFavoriteViewed = (
  favorites: FavoritesWithDates | undefined,
  type: FavoriteType,
  id: number,
): FavoritesWithDates | undefined =>
  favorites && {
    ...favorites,
    [type]: (favorites[type] ?? []).map(entry =>
      entry.id === id ? { ...entry, lastViewedAt: new Date().toISOString() } : entry,
    ),
  }

/**
 * An entry whose id is 0 or absent gets no flag, and duplicates fall together into one key.
 */
const toFlags = (entries: readonly FavoriteEntry[] = []): Record<number, true> =>
  Object.fromEntries(entries.flatMap(({ id }) => (id ? [[id, true]] : [])))

const createFlags = (favorites: FavoritesWithDates): FavoriteFlags => {
  const flags: Partial<FavoriteFlags> = {}
  // A type that is absent from the favourites still gets an empty record, so a lookup by id needs
  // no check for it.
  for (const kind of ALL_KINDS) flags[contentTypeFromFavoriteType[kind]] = toFlags(favorites[kind])
  return flags as FavoriteFlags
}

/**
 * The keys are held weakly: once a favourites object is no longer used, its flags can go with it.
 */
const knownFlags = new WeakMap<FavoritesWithDates, FavoriteFlags>()

/** The same favourites always give the same flags. */
export const formatFavorites = (favorites: FavoritesWithDates): FavoriteFlags => {
  const flags = knownFlags.get(favorites) ?? createFlags(favorites)
  knownFlags.set(favorites, flags)
  return flags
}
