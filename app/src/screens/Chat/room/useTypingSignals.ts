import { useCallback, useEffect, useRef } from "react"

import { SocketEvents, useSocket } from "@/api/chat/socket"
import { useSelectAppUserId } from "@/store/slices/user"

import { getTypingRoom } from "./typingRoom"

const INTERVAL_MS = 500

/** Runs at once, and for all calls in the interval that follows once more at its end. */
export const throttle = (run: () => void, interval: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isCalledAgain = false
  const end = () => {
    timer = undefined
    if (!isCalledAgain) return
    isCalledAgain = false
    call()
  }
  const call = () => {
    if (timer) {
      isCalledAgain = true
      return
    }
    timer = setTimeout(end, interval)
    run()
  }
  return call
}

/** Lets the professionals see that somebody is writing. Call it with each change of the text. */
export const useTypingSignals = (discussionId: number) => {
  const socket = useSocket()
  const userId = useSelectAppUserId()
  const follow = useRef((_isTyping: boolean) => {})

  useEffect(() => {
    if (!socket || !discussionId || !userId) return
    let isTyping = false
    const payload = { room: getTypingRoom(discussionId), userId: String(userId), isPatient: true }
    const tell = throttle(() => {
      if (isTyping) socket.emit(SocketEvents.USER_IS_TYPING, payload)
    }, INTERVAL_MS)
    const cancel = throttle(() => {
      if (!isTyping) socket.emit(SocketEvents.USER_CANCELED_TYPING, payload)
    }, INTERVAL_MS)
    follow.current = (isNowTyping: boolean) => {
      isTyping = isNowTyping
      if (isTyping) tell()
      else cancel()
    }
    return () => {
      follow.current(false)
      follow.current = () => {}
    }
  }, [socket, discussionId, userId])

  return useCallback((text: string) => follow.current(text !== ""), [])
}
