/*
 * Serves the chat's HTTP calls on top of the rooms service. A handler identifies the caller,
 * parses path, query or body with zod, and answers with events described for the caller's language
 * and origin. Handlers that take a room id pass through rooms.enter before they touch the room,
 * which refuses an unknown room with 404 and somebody else's with 403. A posted message is stored
 * first and then handed to sendToRoom for the open apps.
 */
import type { FastifyRequest } from "fastify"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { languageOf } from "../content/library.ts"
import { getFormSlug } from "../forms/formLibrary.ts"
import { instant } from "../records/filter.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { rememberOrigin, sendToRoom } from "./roomNews.ts"
import { describeStaff, staffOf } from "./staff.ts"

const LONGEST_TEXT = 20_000

/**
 * Path and query values arrive as text and are coerced to numbers; the JSON body of a new event
 * must hold real numbers.
 */
const roomPath = z.object({ roomId: z.coerce.number().int() })
const pageQuery = z.object({
  limit: z.coerce.number().int().min(1).max(100).default(20),
  lastEventId: z.coerce.number().int().optional(),
})
const newEvent = z.object({
  content: z.string().min(1).max(LONGEST_TEXT),
  discussionId: z.number().int(),
  type: z.enum(["text", "image", "video"]),
})

export const roomRoutes: Routes = (app, services) => {
  const { rooms, media, database, caller } = services
  const answers = database.collection("formAnswers")

  /** Returns the caller, the room in the path, and how its events are presented to the caller. */
  const enter = async (request: FastifyRequest) => {
    const account = await caller(request)
    const origin = originOf(request)
    rememberOrigin(account, origin)
    const room = rooms.enter(account, roomPath.parse(request.params).roomId)
    return { account, room, view: { origin, locale: account.locale } }
  }

  app.get("/discussions", async request => {
    const account = await caller(request)
    const view = { origin: originOf(request), locale: account.locale }
    // roomsOf puts the account's own room first, so the head is the parent's room and the rest are
    // the children's. It also opens rooms that have no event yet, so even a first call finds the
    // intro as last event.
    const [parents, ...children] = rooms.roomsOf(account).map(room => {
      const [last] = rooms.page(room, 1)
      return {
        id: room.id,
        kidId: room.child?.id ?? null,
        lastEvent: last ? rooms.describe(room, last, view) : null,
        lastSubject: { id: room.id },
      }
    })
    return { pregnancy: parents, children }
  })

  app.get("/discussion_events/notSeenCount", async request => {
    const account = await caller(request)
    return rooms.roomsOf(account).map(room => ({
      discussionId: room.id,
      notSeenCount: rooms.countUnseen(room, account),
    }))
  })

  app.get("/discussion_events/:roomId", async request => {
    const { room, view } = await enter(request)
    // With limit=20 and lastEventId=57 the answer is up to 20 events older than event 57, newest
    // first.
    const { limit, lastEventId } = pageQuery.parse(request.query)
    return rooms.page(room, limit, lastEventId).map(event => rooms.describe(room, event, view))
  })

  app.put("/discussion_events/:roomId/seen", async request => {
    const { account, room } = await enter(request)
    const { olderSeenEvent } = z.object({ olderSeenEvent: instant }).parse(request.body)
    // The phone's clock may be ahead; future messages aren't seen yet.
    const until = Math.min(Date.parse(olderSeenEvent), Date.now())
    // markSeen compares marks as texts, which works because toISOString writes instants in UTC and
    // in one format.
    rooms.markSeen(room, account, new Date(until).toISOString())
    return {}
  })

  for (const [path, isParentRoom] of [
    ["/discussion_events", false],
    ["/discussion_events-midwife", true],
  ] as const)
    app.post(path, async request => {
      const account = await caller(request)
      const { discussionId, type, content } = newEvent.parse(request.body)
      const room = rooms.enter(account, discussionId)
      // Both sides are equal exactly when path and room disagree: on the midwife path (true) a
      // child's room also gives true and is refused.
      if (isParentRoom === !!room.child)
        refuse(400, "discussionId: this room is of the other kind.")
      // A picture or video is stored as the id of its upload, not as the address that was sent,
      // because describe builds the address anew for each reader's origin. The type must match
      // too: "image" accepts image/png but not video/mp4.
      const readContent = () => {
        if (type === "text") return content
        const id = media.idIn(content, account) ?? refuse(400, "content: this is no file of yours.")
        if (!media.assertOwn(id, account).type.startsWith(`${type}/`))
          refuse(400, `content: this file is no ${type}.`)
        return id
      }
      // readContent runs before add is called, so a refused file leaves no event behind.
      const event = rooms.add(room, { type, content: readContent(), writtenBy: account.id })
      sendToRoom(services, "NEW_MOBILE_DISCUSSION_EVENT", room, event)
      return {}
    })

  app.post("/discussion_events/s3-uploader", async request =>
    media.announce(request, await caller(request)),
  )

  app.get("/discussion/:roomId/staff-user-info", async request => {
    const { room, view } = await enter(request)
    return staffOf(!room.child).map(({ id }) =>
      describeStaff(id, languageOf(view.locale), view.origin),
    )
  })

  /** The id of a subject is that of its room. */
  app.put("/subjects/:roomId/satisfactionForm", async request => {
    // Entering serves only as the access check here; the stored record names the account and the
    // form, not the room.
    const { account } = await enter(request)
    const formSlug = getFormSlug("chat-satisfaction", languageOf(account.locale))
    const formAnswerId = answers.nextId()
    answers.set(formAnswerId, {
      appUserId: account.id,
      slug: formSlug,
      answers: [],
      userData: {},
    })
    return { formSlug, formAnswerId }
  })
}
