import type { KitMessage } from "@qel/chat-kit"
import { useCallback, useMemo, useRef, useState } from "react"
import type { ViewToken } from "react-native"

/** A message counts as seen when all of it is, or when a long one fills most of the screen. */
export const VIEWABILITY = { viewAreaCoveragePercentThreshold: 60 }

const timeOf = ({ date }: KitMessage) => new Date(date).getTime() || 0
/** Not a word of anybody. */
const isMessage = ({ type }: KitMessage) => !["date", "seenLimit", "typing"].includes(type)

interface ReadingProgress {
  messages: readonly KitMessage[]
  isMine: (participantId: string) => boolean
  /** Hears of the newest message on the screen. */
  onSeen: (message: KitMessage) => void
}

/** Tells what has been on the screen, and counts the newer messages that haven't. */
export const useReadingProgress = ({ messages, isMine, onSeen }: ReadingProgress) => {
  const [viewedUntil, setViewedUntil] = useState(0)
  const latest = useRef(onSeen)
  latest.current = onSeen

  // A list keeps the first handler that it is given.
  const handleViewable = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<KitMessage>[] }) => {
      // Newest first, as the list is.
      const newest = viewableItems.find(({ item }) => isMessage(item))?.item
      if (!newest) return
      latest.current(newest)
      setViewedUntil(known => Math.max(known, timeOf(newest)))
    },
    [],
  )

  const unreadCount = useMemo(
    () =>
      messages.filter(
        message =>
          timeOf(message) > viewedUntil && isMessage(message) && !isMine(message.participantId),
      ).length,
    [messages, viewedUntil, isMine],
  )
  return { handleViewable, unreadCount }
}
