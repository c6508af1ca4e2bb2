/*
 * Runs the professional's side of the chat. The routes for a single room resolve it with
 * `findRoom`, and whatever is sent, be it a text, a form, a card or a picture, goes through `say`,
 * which stores it, updates the readers' phones and sends notifications. Typing signals from
 * families arrive over the live connection and are kept in memory, where the route for one room
 * reads them.
 */
import { readFile } from "node:fs/promises"
import { join } from "node:path"
import { z } from "zod"
import type { Routes } from "../app.ts"
import { languageOf, openLibrary } from "../content/library.ts"
import { findForm, getFormSlug } from "../forms/formLibrary.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { originOf } from "../uploads/media.ts"
import { readTypingRoom, sendToRoom, sendTyping } from "./roomNews.ts"
import { CARD_TYPES, type Room } from "./rooms.ts"
import { describeStaff, staffOf } from "./staff.ts"

const PAGE = join(import.meta.dirname, "midwife.html")
const LARGEST_PICTURE = 30 * 1024 * 1024
/**
 * A typing signal counts for this long unless another renews it, so a phone that drops off without
 * cancelling doesn't seem to type forever.
 */
const TYPING_MS = 6_000

/**
 * Path parameters are text: "12" becomes 12, while "abc" or "1.5" is refused.
 */
const roomPath = z.object({ roomId: z.coerce.number().int() })
const message = z.discriminatedUnion("type", [
  z.object({ type: z.literal("text"), content: z.string().trim().min(1).max(20_000) }),
  z.object({ type: z.literal("form"), slug: z.string() }),
  z.object({ type: z.enum(CARD_TYPES), content: z.number().int() }),
])

/** The collection of each kind of card. */
const COLLECTION_OF = {
  post: "post",
  guide: "guide",
  masterclass: "masterclass",
  dailyTip: "daily-tip",
  weeklyTip: "weekly-tip",
  folder: "program",
} as const

/**
 * Names that don't depend on the language; `getFormSlug` turns each into the slug for the family's
 * language.
 */
const FORMS = ["chat-before-answering", "how-are-you"]

/**
 * The page on which anybody answers as a midwife or a nurse, and the calls behind it, which tests
 * use too:
 * - GET rooms; GET rooms/:id, with the newest messages and who is typing
 * - POST rooms/:id/messages {type: "text", content}, {type: "form", slug} or a card: {type, content: id}
 * - POST rooms/:id/pictures: the bytes of a picture
 * - POST rooms/:id/typing {isTyping}
 */
export const midwifeRoutes: Routes = (app, services) => {
  const { rooms, people, media, live, pushes } = services
  // Keyed by room, so it holds the latest writer only. An outdated entry stays until it is
  // replaced or cancelled, and readers have to compare `until` themselves.
  const typing = new Map<number, { name: string; until: number }>()

  live.onEvent("USER_IS_TYPING", (sender, payload) => {
    // The room "d-FR-12" gives 12; a name without that prefix gives 0.
    const room = rooms.enter(sender, readTypingRoom(payload) ?? 0)
    typing.set(room.id, { name: sender.firstName, until: Date.now() + TYPING_MS })
  })
  live.onEvent("USER_CANCELED_TYPING", (sender, payload) => {
    typing.delete(rooms.enter(sender, readTypingRoom(payload) ?? 0).id)
  })

  const findRoom = (params: unknown) =>
    rooms.find(roomPath.parse(params).roomId) ?? refuse(404, "There is no such room.")

  /** The account whose language is written in the room. */
  const ownerOf = (room: Room): Account =>
    room.parent ??
    people.accounts.get(people.founderOf(room.child.familyId) ?? 0) ??
    refuse(404, "")

  // A room without a child is a parent's own, and the flag picks the staff for it. The first of
  // them speaks; 0 stands for nobody.
  const staffIn = (room: Room) => staffOf(!room.child)[0]?.id ?? 0

  // Sends one message in the name of the room's staff member. The event has to be added first, as
  // its id and time go into the notifications and the answer. The typing signal is ended before
  // the message is announced, so the phones don't go on showing it beside the new message.
  const say = (room: Room, details: Omit<Parameters<typeof rooms.add>[1], "staffId">) => {
    const staffId = staffIn(room)
    rooms.open(room, ownerOf(room))
    const event = rooms.add(room, { ...details, staffId })
    sendTyping(services, room, { staffId, isTyping: false })
    sendToRoom(services, "NEW_MOBILE_DISCUSSION_EVENT", room, event)
    for (const account of rooms.readersOf(room)) {
      // Described for each reader anew, as two parents may use different languages. Whatever isn't
      // text shows as a paper clip, since its content is an id, a stored picture or null.
      const { name } = describeStaff(staffId, languageOf(account.locale), "")
      const body = event.type === "text" ? String(event.content) : "📎"
      // A child's room has the child's id, which is why `room.id` also serves as `kidId`. A
      // parent's room leaves that field out.
      pushes.send(account, {
        notification: { title: name, body },
        data: {
          type: "transactional",
          subtype: "chat",
          discussionId: String(room.id),
          subjectId: String(room.id),
          createdAt: event.createdAt,
          ...(room.child && { kidId: String(room.id) }),
        },
      })
    }
    return { id: event.id }
  }

  const describeRoom = (room: Room, origin: string) => {
    const owner = ownerOf(room)
    const view = { origin, locale: owner.locale }
    // A page of one holds the newest message. In an empty room `last` is undefined, and so is the
    // field below.
    const [last] = rooms.page(room, 1)
    return {
      id: room.id,
      name: room.child?.firstName ?? owner.firstName,
      about: room.child ? `child of ${owner.firstName}` : owner.email,
      staff: describeStaff(staffIn(room), languageOf(owner.locale), origin),
      last: last && rooms.describe(room, last, view),
    }
  }

  app.get("/", async (_, reply) =>
    reply.type("text/html; charset=utf-8").send(await readFile(PAGE)),
  )

  app.get("/rooms", request => {
    // Built from the children and accounts themselves, so rooms in which nobody has written yet
    // are listed too.
    const all: Room[] = [
      ...people.children.all().map(child => ({ id: child.id, child })),
      ...people.accounts.all().map(parent => ({ id: parent.id, parent })),
    ]
    // Newest message first. The times are compared as text, and a room without messages counts as
    // "", which puts it at the end.
    return all
      .map(room => describeRoom(room, originOf(request)))
      .sort((one, other) => (other.last?.createdAt ?? "").localeCompare(one.last?.createdAt ?? ""))
  })

  app.get("/rooms/:roomId", request => {
    const room = findRoom(request.params)
    const view = { origin: originOf(request), locale: ownerOf(room).locale }
    const writer = typing.get(room.id)
    return {
      ...describeRoom(room, view.origin),
      typing: writer && writer.until > Date.now() ? writer.name : null,
      messages: rooms.page(room, 100).map(event => rooms.describe(room, event, view)),
    }
  })

  /** The cards and questionnaires that can be sent, in the family's language. */
  app.get("/rooms/:roomId/choices", request => {
    const language = languageOf(ownerOf(findRoom(request.params)).locale)
    const library = openLibrary(language)
    return {
      forms: FORMS.map(known => {
        // If no form has this slug, the entry stays in the list without a title.
        const slug = getFormSlug(known, language)
        return { slug, title: findForm(slug, "")?.form.title }
      }),
      cards: CARD_TYPES.flatMap(type =>
        (library.collection(COLLECTION_OF[type]) ?? [])
          .filter(({ id }, at, list) => list.findIndex(other => other.id === id) === at)
          .map(({ id, title }) => ({ type, content: id, title })),
      ),
    }
  })

  app.post("/rooms/:roomId/messages", request => {
    const room = findRoom(request.params)
    const given = message.parse(request.body)
    // Texts and cards already have the shape that `say` takes. A form is looked up first, so an
    // unknown slug ends in a 404 before anything is stored, and its title is added to the event.
    if (given.type !== "form") return say(room, given)
    const { slug } = given
    const { form } = findForm(slug, "") ?? refuse(404, `There is no form ${slug}.`)
    return say(room, { type: "form", content: null, form: { slug, title: String(form.title) } })
  })

  app.post("/rooms/:roomId/typing", request => {
    const room = findRoom(request.params)
    const { isTyping } = z.object({ isTyping: z.boolean() }).parse(request.body)
    sendTyping(services, room, { staffId: staffIn(room), isTyping })
    return {}
  })

  // Fastify parses only JSON and plain text by itself and would answer a picture with 415. This
  // hands the bytes on as they came.
  app.addContentTypeParser(/^image\//, { parseAs: "buffer" }, (_, bytes, done) => done(null, bytes))

  app.post("/rooms/:roomId/pictures", { bodyLimit: LARGEST_PICTURE }, async request => {
    const room = findRoom(request.params)
    // A JSON body also gets this far, but as a parsed value and not a buffer.
    if (!Buffer.isBuffer(request.body)) refuse(400, "A picture is expected.")
    const type = request.headers["content-type"] ?? ""
    // Stored for the family, which may therefore read it.
    const content = await media.keep(ownerOf(room), type, request.body)
    return say(room, { type: "image", content })
  })

  /** Pictures for the page, which has no account to read them with. */
  app.get("/files/:name", async (request, reply) => {
    const { name } = z.object({ name: z.string() }).parse(request.params)
    // The extension is cut off before the lookup: "abc.jpg" reads "abc".
    const { type, bytes } = await media.read(name.replace(/\.\w+$/, ""), () => true)
    return reply.type(type).header("x-content-type-options", "nosniff").send(bytes)
  })
}
