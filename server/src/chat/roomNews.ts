import type { Services } from "../app.ts"
import { afterCommit } from "../database/turns.ts"
import type { Account } from "../people.ts"
import type { Room, Rooms } from "./rooms.ts"

type RoomEvent = ReturnType<Rooms["add"]>

/** Where each account has last reached us: the addresses of pictures must work on its phone. */
const origins = new Map<number, string>()
export const rememberOrigin = ({ id }: Account, origin: string) => void origins.set(id, origin)
export const originFor = ({ id }: Account) => origins.get(id) ?? ""

/** The room in the words of the typing signals. */
const TYPING_ROOM = "d-FR-"

export const readTypingRoom = (payload: unknown) => {
  const room = String(Reflect.get(Object(payload), "room"))
  return room.startsWith(TYPING_ROOM) ? Number(room.slice(TYPING_ROOM.length)) : undefined
}

/** Shows or hides that a professional is writing. */
export const tellTyping = (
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

/** Tells the phones of those who read a room what has happened in it. */
export const tellRoom = (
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

/** Closes a questionnaire of the chat once it has been answered. */
export const lockForm = (
  services: Services,
  account: Account,
  { eventId, answersId }: { eventId: number; answersId: number },
) => {
  const { rooms } = services
  const found = rooms.findForm(account, eventId)
  if (!found) return
  const event = rooms.lock(found.room, found.event, answersId)
  tellRoom(services, "UPDATE_MOBILE_DISCUSSION_EVENT", found.room, event)
}
