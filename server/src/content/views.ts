/*
 * Keeps what each user has read and how far they have listened, and answers the apps' questions
 * about it. Readings and track progress are stored apart, under keys that begin with the user's
 * id. A masterclass has no record of its own: its state is worked out from the progress of its
 * tracks each time. The routes take the user from the caller, check what was sent and only then
 * write.
 */
import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import type { Database } from "../database/database.ts"
import { openLibrary, Reference } from "./library.ts"
import { bracketedQuery, pageOf } from "./query.ts"
import { refuseForeignUser, refuseUnknownItem } from "./requestChecks.ts"

/**
 * One record for each user, collection and item; `seenAt` is the latest view.
 */
interface View {
  appUserId: number
  collection: string
  itemId: number
  seenAt: string
  /** Earlier views, newest last. */
  seenBefore?: string[]
}

/**
 * Stored only once something was sent for the track, so a present `updated_at` means that it was
 * started.
 */
interface TrackProgress {
  appUserId: number
  trackId: number
  elapsed?: number | null
  completed?: boolean
  discard?: boolean
  updated_at: string
}

/** For each kind the field that holds the item's id, and its group among the trackers. */
const KINDS = [
  { collection: "post", item: "articleId", group: "posts" },
  { collection: "guide", item: "guideId", group: "guides" },
  { collection: "daily-tip", item: "dailyTipId", group: "dailyTips" },
  { collection: "partner-video", item: "partnerVideoId", group: "partnerVideos" },
  { collection: "weekly-tip", item: "weeklyTipId", group: "weeklyTips" },
  { collection: "ferti-tip", item: "fertiTipId", group: "fertiTips" },
  { collection: "child-month-content", item: "childMonthContentId" },
  { collection: "pregnancy-week-content", item: "pregnancyWeekContentId" },
] as const

/**
 * Limits the earlier times only; with the latest one, a reading lists up to 51.
 */
const MOST_TIMES = 50

const viewsOf = (database: Database) => database.collection<View>("contentViews")
const progressOf = (database: Database) => database.collection<TrackProgress>("trackProgress")

export const markSeen = (
  database: Database,
  appUserId: number,
  collection: (typeof KINDS)[number]["collection"],
  itemId: number,
  seenAt = new Date().toISOString(),
) => {
  const key = `${appUserId}/${collection}/${itemId}`
  const known = viewsOf(database).get(key)
  // Moves the former latest time to the end of the earlier ones and drops the oldest beyond the
  // limit. With earlier [a] and latest b, it becomes [a, b]. At the first view there is no record,
  // and this stays undefined.
  const seenBefore = known && [...(known.seenBefore ?? []), known.seenAt].slice(-MOST_TIMES)
  return viewsOf(database).set(key, { appUserId, collection, itemId, seenAt, seenBefore })
}

/** Everything that a user has read, with the times. */
export const listReadings = (database: Database, userId: number) =>
  viewsOf(database)
    .of(userId)
    .map(({ collection, itemId, seenAt, seenBefore = [] }) => ({
      collection,
      itemId,
      times: [...seenBefore, seenAt],
    }))

/**
 * Has no `updated_at` on purpose of the check in startedCourses, which tells started tracks from
 * untouched ones by that field.
 */
const UNHEARD = { elapsed: 0, completed: false, discard: false }

/** The progress in each masterclass that was started, with all its tracks. */
const startedCourses = (database: Database, userId: number) => {
  // Only ids are used from here, so the language makes no difference.
  const library = openLibrary("en")
  return (library.collection("masterclass") ?? [])
    .map(({ id, tracks }) => ({
      id,
      tracks: [tracks]
        .flat()
        .flatMap(track => (track instanceof Reference ? library.entry(track).id : []))
        .map(trackId => ({
          ...UNHEARD,
          ...progressOf(database).get(`${userId}/${trackId}`),
          trackId,
        })),
    }))
    .filter(({ tracks }) => tracks.some(track => track.updated_at))
}

/**
 * Null if the item was never seen. For a masterclass it is the latest change to one of its tracks;
 * the times are ISO texts in UTC, so sorting them as text puts them in order of time.
 */
export const seenAt = (database: Database, userId: number, collection: string, itemId: number) => {
  if (collection !== "masterclass")
    return viewsOf(database).get(`${userId}/${collection}/${itemId}`)?.seenAt ?? null
  const course = startedCourses(database, userId).find(({ id }) => id === itemId)
  const times = course?.tracks.flatMap(track => track.updated_at ?? []).sort()
  return times?.at(-1) ?? null
}

const id = z.coerce.number().int()
/**
 * A user id in the body is dropped here, as the schema doesn't name it; the route takes it from
 * the caller.
 */
const progressBody = z.object({
  trackId: id,
  elapsed: z.number().min(0).nullish(),
  completed: z.boolean().optional(),
  discard: z.boolean().optional(),
})
const ownerQuery = z.object({ where: z.object({ appUserId: z.object({ equals: id }) }) })

export const viewRoutes = (app: FastifyInstance, { database, caller }: Services) => {
  const viewsBy = (userId: number, collection: string) =>
    viewsOf(database)
      .of(userId)
      .filter(view => view.collection === collection)

  app.get("/trackers", async request => {
    const { id: userId } = await caller(request)
    const groups = KINDS.flatMap(kind => {
      // Kinds without a group can be marked as seen but don't appear in this answer; the empty
      // list makes flatMap skip them. A read post 12 appears as `posts: {"12": true}`.
      if (!("group" in kind)) return []
      const seen = viewsBy(userId, kind.collection).map(({ itemId }) => [itemId, true])
      return [[kind.group, Object.fromEntries(seen)]]
    })
    const masterclasses = startedCourses(database, userId).map(({ id, tracks }) => {
      const progress = tracks.map(({ appUserId: _, trackId, ...track }) => [trackId, track])
      // Can't be true for want of tracks, because startedCourses returns only courses with at
      // least one started track.
      const completed = tracks.every(track => track.completed)
      return [id, { ...Object.fromEntries(progress), completed }]
    })
    return { ...Object.fromEntries(groups), masterclasses: Object.fromEntries(masterclasses) }
  })

  for (const { collection, item } of KINDS) {
    // Built for each kind, as the name of the id field differs.
    const body = z.object({ appUserId: id, [item]: id })
    app.post(`/${collection}-tracker/upsert`, async request => {
      const { id: userId } = await caller(request)
      const sent = body.parse(request.body)
      const itemId = Number(sent[item])
      // Both checks come before markSeen, so a refused request leaves no trace. An id of 0 passes,
      // and the view is stored under the caller's own id.
      refuseForeignUser(Number(sent.appUserId), userId)
      refuseUnknownItem(collection, itemId)
      markSeen(database, userId, collection, itemId)
      return { appUserId: userId, [item]: itemId }
    })
  }

  app.post("/track-tracker/upsert", async request => {
    const { id: userId } = await caller(request)
    const changes = progressBody.parse(request.body)
    refuseUnknownItem("track", changes.trackId)
    const key = `${userId}/${changes.trackId}`
    // Later spreads win: defaults, then the stored progress, then what was sent. If 120 s are
    // stored and only `completed: true` arrives, `elapsed` stays 120; a sent null does replace it.
    // User and time come last, so nothing before can override them.
    return progressOf(database).set(key, {
      ...UNHEARD,
      ...progressOf(database).get(key),
      ...changes,
      appUserId: userId,
      updated_at: new Date().toISOString(),
    })
  })

  app.get("/pregnancy-week-content-tracker", async request => {
    const { id: userId } = await caller(request)
    // The query must name the user as `where[appUserId][equals]`; without it, parsing throws.
    refuseForeignUser(ownerQuery.parse(bracketedQuery(request)).where.appUserId.equals, userId)
    const weeks = viewsBy(userId, "pregnancy-week-content").map(({ itemId }) => ({
      id: itemId,
      appUserId: userId,
      pregnancyWeekContent: itemId,
    }))
    // A limit of 0 puts all weeks on one page, in the same shape as the lists of content.
    return pageOf(weeks, 1, 0)
  })
}
