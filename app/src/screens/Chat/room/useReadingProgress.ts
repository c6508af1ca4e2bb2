import type { KitMessage } from "@qel/chat-kit"
import { useCallback, useMemo, useRef, useState } from "react"
import type { ViewToken } from "react-native"

import { usePutSeenMessage } from "@/api/chat/rooms"

/** A row counts as seen when nearly all of it is. */
export const VIEWABILITY = { itemVisiblePercentThreshold: 90 }

const timeOf = ({ date }: KitMessage) => new Date(date).getTime() || 0

/** Marks what has been on the screen as seen, and counts what hasn't. */
export const useReadingProgress = (
  discussionId: number,
  messages: readonly KitMessage[],
  isMine: (participantId: string) => boolean,
) => {
  const [viewedUntil, setViewedUntil] = useState(0)
  const putSeen = usePutSeenMessage(discussionId)
  const latest = useRef(putSeen)
  latest.current = putSeen

  // A list only ever uses the first handler it gets.
  const handleViewable = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<KitMessage>[] }) => {
      const times = viewableItems
        .filter(({ item }) => item.type !== "typing")
        .map(({ item }) => timeOf(item))
      if (times.length === 0) return
      const newest = Math.max(...times)
      latest.current(newest)
      setViewedUntil(known => Math.max(known, newest))
    },
    [],
  )

  const unreadCount = useMemo(
    () =>
      messages.filter(
        message =>
          timeOf(message) > viewedUntil &&
          !["date", "seenLimit", "typing"].includes(message.type) &&
          !isMine(message.participantId),
      ).length,
    [messages, viewedUntil, isMine],
  )
  return { handleViewable, unreadCount }
}
