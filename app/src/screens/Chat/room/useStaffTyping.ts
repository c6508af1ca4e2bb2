import { useCallback, useEffect, useState } from "react"

import { SocketEvents, useSocketEvent } from "@/api/chat/socket"

import { STAFF_PREFIX } from "./formatEvents"
import { getTypingRoom } from "./typingRoom"

/** In ms. Somebody who stops typing without a signal is removed after this time. */
const FORGOTTEN_MS = 10_000

interface Typing {
  room: string
  userId: string
}

/** The professional who is writing in a room just now. */
export const useStaffTyping = (discussionId: number) => {
  const [typing, setTyping] = useState<{ id: string }>()
  const hear = useCallback(
    ({ room, userId }: Typing, isTyping: boolean) => {
      if (room !== getTypingRoom(discussionId) || !userId?.startsWith(STAFF_PREFIX)) return
      setTyping(isTyping ? { id: userId } : undefined)
    },
    [discussionId],
  )
  useSocketEvent(
    SocketEvents.USER_IS_TYPING,
    useCallback((signal: Typing) => hear(signal, true), [hear]),
  )
  useSocketEvent(
    SocketEvents.USER_CANCELED_TYPING,
    useCallback((signal: Typing) => hear(signal, false), [hear]),
  )
  useEffect(() => {
    if (!typing) return
    const timer = setTimeout(setTyping, FORGOTTEN_MS, undefined)
    return () => clearTimeout(timer)
  }, [typing])
  return typing?.id
}
