/*
 * Reads the user's favourites, changes them on the server and keeps the cached lists in step. One
 * query holds the dated lists. A change is sent first, and once it has succeeded it is written
 * into that cache and the query of its type is marked as stale. The provider turns the lists into
 * flags and hands them down through a context, together with the two functions that change them,
 * so the components below share one value.
 */
import { useQueryClient } from "@tanstack/react-query"
import { createContext, type PropsWithChildren, useContext, useMemo } from "react"

import { type FavoriteType, viewedGroupFromFavoriteType } from "@/domain/contentKinds"
import { useSelectAppUserId } from "@/store/slices/user"

import { useAuthenticatedQuery, useMutationCall } from "../http/authenticatedQuery"
import { customEndpoint, deleteMany, type ReaderContext, signedIn } from "./collections"
import { contentService } from "./contentClients"
import {
  type FavoriteFlags,
  type FavoritesWithDates,
  formatFavorites,
  updateFavorites,
} from "./favouriteRecords"
import { VIEWED_CONTENT_QUERY_KEY, type ViewedContentEntry } from "./viewedRecords"

/**
 * Query keys match by their beginning: invalidating ALL reaches the other two, while GET_ALL and
 * GET_TYPE don't touch each other.
 */
export const FAVORITES_QUERY_KEYS = {
  ALL: ["favorites"],
  GET_ALL: () => ["favorites", "getAll"],
  GET_TYPE: (type: FavoriteType) => ["favorites", type],
}

/** Each kind has a collection of its own, with its own names for the user and the item. */
const COLLECTIONS: Record<FavoriteType, { collection: string; user: string; item: string }> = {
  posts: { collection: "post-favorite", user: "patient", item: "post" },
  guides: { collection: "guide-favorite", user: "patient", item: "guide" },
  masterclasses: { collection: "masterclass-favorite", user: "patient", item: "masterclass" },
  dailyTips: { collection: "daily-tip-favorite", user: "patient", item: "daily_tip" },
  programs: { collection: "program-favorite", user: "patient", item: "program" },
  partnerVideos: {
    collection: "partner-video-favorite",
    user: "appUserId",
    item: "partner_video",
  },
  weeklyTips: { collection: "weekly-tip-favorite", user: "appUserId", item: "weekly_tip" },
  fertiTips: { collection: "ferti-tip-favorite", user: "appUserId", item: "ferti_tip" },
}

interface FavoriteVariables {
  id: number
  type: FavoriteType
}

interface FavoriteCall extends FavoriteVariables {
  /** 0 when it isn't known. */
  appUserId: number
  token?: string
}

export const favorites = {
  // The lists go into the cache as they arrive, because updateFavorites works on this shape. Flags
  // are made later, by a select.
  getAll: async (context: ReaderContext) => {
    const call = { path: "/favoritesWithDates", ...signedIn(context) }
    return (await customEndpoint<FavoritesWithDates>(call)).data
  },
  // The field names come from the table: for user 7 and item 5, a post sends { patient: 7, post: 5
  // } and a weekly tip { appUserId: 7, weekly_tip: 5 }.
  add: ({ id, type, appUserId, token }: FavoriteCall) => {
    const { collection, user, item } = COLLECTIONS[type]
    const data = { [user]: appUserId, [item]: id }
    return contentService.httpPost(`/${collection}`, { token, data })
  },
  // Deletes by user and item, since the ids kept in the cached lists are those of the items and
  // not those of the favourite records. Both conditions are needed: the item alone would also
  // match what other users have marked.
  remove: ({ id, type, appUserId, token = "" }: FavoriteCall) => {
    const { collection, user, item } = COLLECTIONS[type]
    const where = { [user]: { equals: appUserId }, [item]: { equals: id } }
    return deleteMany(token, { collection, where })
  },
}

export const useGetAllFavorites = <Selected = FavoritesWithDates>({
  enabled = true,
  select,
}: {
  enabled?: boolean
  /**
   * Shapes what the caller gets and leaves the cache alone, so useChangeFavorite can still read
   * and write the dated lists.
   */
  select?: (favorites: FavoritesWithDates) => Selected
} = {}) =>
  useAuthenticatedQuery({
    queryKey: FAVORITES_QUERY_KEYS.GET_ALL(),
    queryFn: favorites.getAll,
    enabled,
    select,
  })

const useChangeFavorite = (isAdded: boolean) => {
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0

  // Looks into the cache of viewed content without asking the server. When that hasn't been read,
  // or the type has no viewed group, the answer is false and the new favourite starts without a
  // last view.
  const isViewed = ({ id, type }: FavoriteVariables) => {
    const group = viewedGroupFromFavoriteType[type]
    const viewed = client.getQueryData<ViewedContentEntry>(VIEWED_CONTENT_QUERY_KEY)?.data
    return !!group && !!viewed?.[group]?.[id]
  }

  return useMutationCall({
    mutationFn: async (variables: FavoriteVariables, { token }) => {
      const change = isAdded ? favorites.add : favorites.remove
      // The server's answer is dropped, so the promise resolves to nothing, as ChangeFavorite
      // promises.
      await change({ ...variables, appUserId, token })
    },
    onSuccess: (_answer, { id, type }) => {
      const queryKey = FAVORITES_QUERY_KEYS.GET_ALL()
      // Has to be read before setQueryData below: afterwards the cache is filled, and nobody could
      // tell that the other favourites are still to come.
      const cached = client.getQueryData<FavoritesWithDates>(queryKey)
      const isLoading = client.isFetching({ queryKey }) > 0
      const isSeen = isAdded && isViewed({ id, type })
      // Without a cached list this starts from empty ones, so the item shows at once and the
      // refetch below brings the rest.
      client.setQueryData(queryKey, updateFavorites(cached, type, id, isAdded, isSeen))
      // The other favourites aren't there yet, or an answer under way may not know of this change.
      if (!cached || isLoading) void client.invalidateQueries({ queryKey })
      void client.invalidateQueries({ queryKey: FAVORITES_QUERY_KEYS.GET_TYPE(type) })
    },
    // The favourite button shows the failure.
    meta: { failureMessage: false },
  })
}

export const useAddAnyFavorite = () => useChangeFavorite(true)
export const useRemoveAnyFavorite = () => useChangeFavorite(false)

/** Ends with the request; fails with it. */
type ChangeFavorite = (variables: FavoriteVariables) => Promise<void>

interface FavoritesValue {
  /** Absent until the first answer. */
  favorites?: FavoriteFlags
  add: ChangeFavorite
  remove: ChangeFavorite
}

/**
 * Outside a provider the flags are absent, and both changes resolve without doing anything.
 */
const FavoritesContext = createContext<FavoritesValue>({
  add: async () => {},
  remove: async () => {},
})

export const useFavorites = () => useContext(FavoritesContext)

const useFavoritesValue = (): FavoritesValue => {
  // formatFavorites gives the same flags for the same lists, so data keeps its identity and the
  // memo below holds.
  const { data } = useGetAllFavorites({ select: formatFavorites })
  const { mutateAsync: add } = useAddAnyFavorite()
  const { mutateAsync: remove } = useRemoveAnyFavorite()
  // A new object on each render would make every consumer of the context render again.
  return useMemo(() => ({ favorites: data, add, remove }), [data, add, remove])
}

export const FavoriteProvider = ({ children }: PropsWithChildren) => (
  <FavoritesContext value={useFavoritesValue()}>{children}</FavoritesContext>
)
