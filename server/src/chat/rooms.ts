import { languageOf, openLibrary } from "../content/library.ts"
import { inLanguage, type Translated } from "../content/translations.ts"
import type { Database } from "../database/database.ts"
import type { Account, Child, People } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Media } from "../uploads/media.ts"
import { describeStaff } from "./staff.ts"
import { welcome } from "./welcome.ts"

/** Kinds of content that can be sent as a card. The event's content is the item's id. */
export const CARD_TYPES = [
  "post",
  "guide",
  "masterclass",
  "dailyTip",
  "weeklyTip",
  "folder",
] as const

export type EventType =
  "text" | "image" | "video" | "intro" | "form" | "system" | "partner" | (typeof CARD_TYPES)[number]

interface FormAnswers {
  locked: true
  id: number
}

/** An event in a room. Belongs to the parent or child of the room. */
interface RoomEvent {
  id: number
  appUserId?: number
  childId?: number
  type: EventType
  /** The demo's own texts are there in several languages. */
  content: string | number | Translated<string> | null
  createdAt: string
  /** The author, if it is a member of the family. */
  writtenBy?: number
  /** The author, if it is a professional. */
  staffId?: number
  form?: { slug: string; title: string }
  formAnswers?: FormAnswers
}

type NewEvent = Pick<RoomEvent, "type" | "content" | "writtenBy" | "staffId" | "form"> & {
  createdAt?: string
}

/** How far an account has read a room. */
interface Visit {
  appUserId: number
  until: string
  date: string
}

/** A room has the id of its parent or child, as no two records share one. */
export type Room =
  { id: number; parent: Account; child?: never } | { id: number; child: Child; parent?: never }

interface View {
  origin: string
  locale?: string
}

const newerOf = (...times: (string | number)[]) =>
  new Date(Math.max(...times.map(time => new Date(time).getTime()))).toISOString()

const PAGE = 50
/** More isn't counted, as no phone shows it. */
const MOST_UNSEEN = 100

export type Rooms = ReturnType<typeof createRooms>

/** The rooms in which families talk to midwives and nurses: one for each parent and each child. */
export const createRooms = (database: Database, people: People, media: Media) => {
  const parentEvents = database.collection<RoomEvent>("parentRoomEvents")
  const childEvents = database.collection<RoomEvent>("childRoomEvents")
  const visits = database.collection<Visit>("roomVisits")

  const eventsOf = (room: Room) => (room.child ? childEvents : parentEvents)

  const find = (id: number): Room | undefined => {
    const child = people.children.get(id)
    if (child) return { id, child }
    const parent = people.accounts.get(id)
    return parent && { id, parent }
  }

  /** The child's family, or the one that its founder has joined as a guest. */
  const familyOf = ({ familyId }: Child) => {
    const founder = people.accounts.get(people.founderOf(familyId) ?? 0)
    const members = [familyId, founder?.familyId ?? familyId].flatMap(people.members)
    return [...new Map(members.map(account => [account.id, account])).values()]
  }

  /** The accounts that can read a room: only the parent, or the whole family for a child's room. */
  const readersOf = (room: Room) => (room.child ? familyOf(room.child) : [room.parent])

  const visitKey = (room: Room, { id }: Account) => `${room.id}:${id}`

  const add = (room: Room, { createdAt, ...details }: NewEvent) => {
    const events = eventsOf(room)
    const last = events.newest(room.id, 1)[0]?.createdAt ?? 0
    const time = createdAt ?? Date.now()
    const id = events.nextId()
    return events.set(id, {
      ...details,
      id,
      ...(room.child ? { childId: room.id } : { appUserId: room.id }),
      // Keeps the order even if the clock is set back.
      createdAt: newerOf(last, time),
    })
  }

  /** Adds the first message, which says who answers in the room, and when. */
  const open = (room: Room, { locale }: Account, createdAt = new Date().toISOString()) => {
    if (eventsOf(room).newest(room.id, 1).length > 0) return room
    // Has the room's id, so that two requests at once write the same record.
    eventsOf(room).set(room.id, {
      id: room.id,
      ...(room.child ? { childId: room.id } : { appUserId: room.id }),
      type: "intro",
      content: welcome(languageOf(locale), room.child?.firstName),
      createdAt,
    })
    return room
  }

  const isUnseen = (event: RoomEvent, reader: Account, visit?: Visit) =>
    event.writtenBy !== reader.id &&
    !["intro", "system"].includes(event.type) &&
    event.createdAt > (visit?.until ?? "")

  const describeAuthor = ({ writtenBy, staffId }: RoomEvent, { origin, locale }: View) => {
    if (staffId) {
      const { name, avatar } = describeStaff(staffId, languageOf(locale), origin)
      return { authorId: staffId, authorName: name, authorAvatar: avatar }
    }
    const author = writtenBy && people.accounts.get(writtenBy)
    return author ? { authorEmail: author.email, authorName: author.firstName } : {}
  }

  return {
    find,
    readersOf,
    open,
    add,

    /** The rooms of an account, its own first. */
    roomsOf: (account: Account): [Room, ...Room[]] => [
      open({ id: account.id, parent: account }, account),
      ...people.childrenOf(account.familyId).map(child => open({ id: child.id, child }, account)),
    ],

    /** Returns a room, if the account may enter it. */
    enter(account: Account, id: number): Room {
      const room = find(id) ?? refuse(404, "There is no such room.")
      if (!readersOf(room).some(reader => reader.id === account.id))
        refuse(403, "This room is somebody else's.")
      return room
    },

    /** Newest first. With `before`, the events older than that one. */
    page: (room: Room, limit = PAGE, before?: number) =>
      eventsOf(room).newest(room.id, limit, before),

    event: (room: Room, id: number) => {
      const event = eventsOf(room).get(id)
      return (event?.childId ?? event?.appUserId) === room.id ? event : undefined
    },

    /** Converts an event for the app. */
    describe(room: Room, event: RoomEvent, view: View) {
      const { id, type, content, createdAt, writtenBy, staffId, form, formAnswers } = event
      const readContent = () => {
        if (type === "image" || type === "video")
          return media.addressAt(view.origin, String(content))
        const language = languageOf(view.locale)
        // The app reads articles and guides by their slug.
        if (type === "post" || type === "guide")
          return openLibrary(language)
            .collection(type)
            ?.find(({ id }) => id === content)?.slug
        if (typeof content === "object") return content && inLanguage(content, language, "chat")
        return content
      }
      const seenBy = readersOf(room).flatMap(reader => {
        if (reader.id === writtenBy) return [{ appUserId: reader.id, date: createdAt }]
        const visit = visits.get(visitKey(room, reader))
        return visit && visit.until >= createdAt ? [{ appUserId: reader.id, date: visit.date }] : []
      })
      return {
        id: String(id),
        type,
        content: readContent(),
        createdAt,
        ...describeAuthor(event, view),
        isQel: !!staffId,
        seenBy,
        ...(form && { form }),
        ...(formAnswers && { formAnswers }),
        discussionId: room.id,
      }
    },

    countUnseen(room: Room, reader: Account) {
      const visit = visits.get(visitKey(room, reader))
      const newest = eventsOf(room).newest(room.id, MOST_UNSEEN)
      return newest.filter(event => isUnseen(event, reader, visit)).length
    },

    /** Ignores a mark that is older than the last one. */
    markSeen(room: Room, reader: Account, until: string) {
      const key = visitKey(room, reader)
      if ((visits.get(key)?.until ?? "") >= until) return
      visits.set(key, { appUserId: reader.id, until, date: new Date().toISOString() })
    },

    /** Stores that a questionnaire has been answered, which is final. */
    lock(room: Room, event: RoomEvent, answersId: number) {
      return eventsOf(room).set(event.id, {
        ...event,
        formAnswers: { locked: true, id: answersId },
      })
    },

    /** Finds a questionnaire that was sent to one of the account's rooms. */
    findForm(account: Account, eventId: number) {
      const event = childEvents.get(eventId) ?? parentEvents.get(eventId)
      const room = event && find(event.childId ?? event.appUserId ?? 0)
      if (!room || event?.type !== "form") return undefined
      return readersOf(room).some(({ id }) => id === account.id) ? { room, event } : undefined
    },
  }
}
