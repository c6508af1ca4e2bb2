import type { Services } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import type { Account } from "../people.ts"
import type { Room, Rooms } from "./rooms.ts"

type RoomEvent = ReturnType<Rooms["add"]>

/**
 * The address by which each account last reached the services, as the addresses of pictures have to
 * work on its phone.
 */
const origins = new Map<number, string>()
export const rememberOrigin = ({ id }: Account, origin: string) => void origins.set(id, origin)
export const originFor = ({ id }: Account) => origins.get(id) ?? ""

/** Prefix of the rooms' names in typing signals. */
const TYPING_ROOM = "d-FR-"

export const readTypingRoom = (payload: unknown) => {
  const room = String(Reflect.get(Object(payload), "room"))
  return room.startsWith(TYPING_ROOM) ? Number(room.slice(TYPING_ROOM.length)) : undefined
}

/** Tells a room's readers whether a professional is typing. */
export const sendTyping = (
  { live, rooms }: Services,
  room: Room,
  { staffId, isTyping }: { staffId: number; isTyping: boolean },
) => {
  const payload = {
    room: TYPING_ROOM + room.id,
    userId: `staffUser-${staffId}`,
    isPatient: false,
  }
  for (const { id } of rooms.readersOf(room))
    live.sendToAccount(id, isTyping ? "USER_IS_TYPING" : "USER_CANCELED_TYPING", payload)
}

/** Sends an event to the phones of a room's readers. */
export const sendToRoom = (
  { live, rooms }: Services,
  name: "NEW_MOBILE_DISCUSSION_EVENT" | "UPDATE_MOBILE_DISCUSSION_EVENT",
  room: Room,
  event: RoomEvent,
) =>
  afterCommit(() => {
    for (const { id, locale } of rooms.readersOf(room))
      live.sendToAccount(id, name, {
        discussionId: room.id,
        event: rooms.describe(room, event, { origin: origins.get(id) ?? "", locale }),
      })
  })

/** Marks a questionnaire in the chat as answered. */
export const lockForm = (
  services: Services,
  account: Account,
  { eventId, answersId }: { eventId: number; answersId: number },
) => {
  const { rooms } = services
  const found = rooms.findForm(account, eventId)
  if (!found) return
  const event = rooms.lock(found.room, found.event, answersId)
  sendToRoom(services, "UPDATE_MOBILE_DISCUSSION_EVENT", found.room, event)
}
