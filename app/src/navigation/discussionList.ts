/*
 * Keeps the cached list of chat rooms in step with push notifications. The notification's texts
 * are checked, its time is brought into ISO form, and the matching room gets a new last event.
 * Rooms are replaced by copies, never changed in place.
 */
import type { QueryClient } from "@tanstack/react-query"

import { DISCUSSION_KEYS } from "@/api/discussions"
import type { NotificationMessage } from "@/platform/notifications/notifications.types"

import { readTexts } from "./notificationData"

interface Room {
  id: number
  lastEvent?: { createdAt?: string } | null
}

interface RoomList {
  /** The parent's room. */
  pregnancy?: Room | null
  children?: Room[]
}

const isValid = (date: Date) => !Number.isNaN(date.getTime())

/**
 * Equal times count as not older, so a notification handled twice changes the room once.
 */
const isOlder = ({ lastEvent }: Room, createdAt: string) =>
  !lastEvent?.createdAt || new Date(lastEvent.createdAt) < new Date(createdAt)

/** Puts the message of a push notification into the cached list of rooms. */
export const updateQueryWithNotification = (
  { notification, data }: NotificationMessage,
  queryClient: QueryClient,
) => {
  const { subtype, discussionId, createdAt: time = "" } = readTexts(data)
  // A time of digits alone is milliseconds as text, which Date can't parse as a string.
  const date = new Date(/^\d+$/.test(time) ? Number(time) : time)
  if (!notification || subtype !== "chat" || !discussionId || !isValid(date)) return
  const createdAt = date.toISOString()
  const lastEvent = {
    id: "123",
    type: "text",
    content: notification.body ?? "",
    isQel: true,
    createdAt,
    firstOfUser: createdAt,
    discussionId: Number(discussionId),
    active: true,
  }
  const update = <Item extends Room>(room: Item): Item =>
    room.id === lastEvent.discussionId && isOlder(room, createdAt) ? { ...room, lastEvent } : room

  // Without a cached list the updater returns undefined, and React Query then leaves the cache as
  // it is.
  queryClient.setQueryData<RoomList>(
    DISCUSSION_KEYS.getList,
    list =>
      list && {
        ...list,
        pregnancy: list.pregnancy && update(list.pregnancy),
        children: list.children?.map(update),
      },
  )
}
