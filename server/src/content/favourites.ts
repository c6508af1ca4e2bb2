/*
 * Keeps each user's favourites and serves them: one route lists them by kind with their dates, and
 * a loop adds a POST and a DELETE route for each kind in `KINDS`. All of them take the user from
 * `caller`; a user id sent in the request is just compared with it. A record's key joins user,
 * kind and item, so a user has at most one record for an item. `addFavourite` is exported, so
 * other code can add records under the same key.
 */
import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import type { Database } from "../database/database.ts"
import { bracketedQuery } from "./query.ts"
import { refuseForeignUser, refuseUnknownItem } from "./requestChecks.ts"
import { seenAt } from "./views.ts"

interface Favourite {
  appUserId: number
  kind: FavouriteKind
  itemId: number
  bookmarkedAt: string
}

/** For each kind its collection, and the names of user and item in requests. */
const KINDS = {
  posts: { collection: "post", user: "patient", item: "post" },
  guides: { collection: "guide", user: "patient", item: "guide" },
  masterclasses: { collection: "masterclass", user: "patient", item: "masterclass" },
  dailyTips: { collection: "daily-tip", user: "patient", item: "daily_tip" },
  programs: { collection: "program", user: "patient", item: "program" },
  partnerVideos: { collection: "partner-video", user: "appUserId", item: "partner_video" },
  weeklyTips: { collection: "weekly-tip", user: "appUserId", item: "weekly_tip" },
  fertiTips: { collection: "ferti-tip", user: "appUserId", item: "ferti_tip" },
} as const

export type FavouriteKind = keyof typeof KINDS

const isKind = (name: string): name is FavouriteKind => name in KINDS
/**
 * Filtering with the guard gives the keys their type back, which `Object.keys` widens to string.
 */
const ALL_KINDS = Object.keys(KINDS).filter(isKind)

const favouritesOf = (database: Database) => database.collection<Favourite>("favourites")

/** Adding a favourite again keeps the first entry with its date. */
export const addFavourite = (
  database: Database,
  appUserId: number,
  kind: FavouriteKind,
  itemId: number,
  bookmarkedAt = new Date().toISOString(),
) => {
  // The DELETE route builds the same key by itself, so a change of its form must be made in both
  // places.
  const key = `${appUserId}/${kind}/${itemId}`
  const favourites = favouritesOf(database)
  return favourites.get(key) ?? favourites.set(key, { appUserId, kind, itemId, bookmarkedAt })
}

const number = z.coerce.number().int()

export const favouriteRoutes = (app: FastifyInstance, { database, caller }: Services) => {
  const favourites = favouritesOf(database)

  app.get("/favoritesWithDates", async request => {
    const { id: userId } = await caller(request)
    const own = favourites.of(userId)
    // Each kind gets a list, an empty one where the user has no favourites of it.
    return Object.fromEntries(
      ALL_KINDS.map(kind => [
        kind,
        own
          .filter(favourite => favourite.kind === kind)
          .map(({ itemId, bookmarkedAt }) => ({
            id: itemId,
            bookmarkedAt,
            lastViewedAt: seenAt(database, userId, KINDS[kind].collection, itemId),
          })),
      ]),
    )
  })

  for (const kind of ALL_KINDS) {
    const { collection, user, item } = KINDS[kind]
    const body = z.object({ [user]: number, [item]: number })
    // Strict, so a filter with another operator or field is refused rather than ignored: a
    // deletion means one item of one user.
    const where = z.object({ equals: number }).strict()
    const filter = z.object({
      where: z.object({ [user]: where, [item]: where }).strict(),
    })

    app.post(`/${collection}-favorite`, async request => {
      const { id: userId } = await caller(request)
      const sent = body.parse(request.body)
      const itemId = Number(sent[item])
      // Both checks must come before the write, so that a refused request stores nothing.
      refuseForeignUser(Number(sent[user]), userId)
      refuseUnknownItem(collection, itemId)
      const { bookmarkedAt } = addFavourite(database, userId, kind, itemId)
      return { doc: { [user]: userId, [item]: itemId, createdAt: bookmarkedAt } }
    })

    app.delete(`/${collection}-favorite`, async request => {
      const { id: userId } = await caller(request)
      const sent = filter.parse(bracketedQuery(request)).where
      const itemId = Number(sent[item]?.equals)
      refuseForeignUser(Number(sent[user]?.equals), userId)
      const key = `${userId}/${kind}/${itemId}`
      // Read before the deletion, as the record is gone afterwards. An item that isn't a favourite
      // gives an empty `docs`, not an error.
      const docs = favourites.get(key) ? [{ [user]: userId, [item]: itemId }] : []
      favourites.delete(key)
      return { docs, errors: [] }
    })
  }
}
