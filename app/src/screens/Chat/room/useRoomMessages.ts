/*
 * Joins all that the message list of a room needs. Events are formatted, videos get their
 * pictures, the limit of what hasn't been seen is worked in, and a typing row is added last. The
 * other fields of the events query are passed through.
 */
import type { KitMessage } from "@qel/chat-kit"
import { useCallback, useMemo } from "react"

import { useRoomEvents } from "@/api/chat/rooms"
import { useAppSelector } from "@/store/hooks"

import { useNotSeenLimit } from "../parts/useNotSeenLimit"
import { formatMessages } from "./formatEvents"
import { useParticipants } from "./useParticipants"
import { useStaffTyping } from "./useStaffTyping"
import { useVideoThumbnails } from "./useVideoThumbnails"

export const TYPING_MESSAGE = "typing"

/** What a room shows, newest first, and who takes part. */
export const useRoomMessages = (discussionId: number) => {
  const userId = useAppSelector(({ user }) => String(user.data.id))
  const email = useAppSelector(({ user }) => user.data.email)
  const { rawMessages, lastEventId, ...query } = useRoomEvents(discussionId)
  const formatted = useMemo(() => formatMessages(rawMessages), [rawMessages])
  const participants = useParticipants(discussionId, lastEventId, formatted.participants)
  const writer = useStaffTyping(discussionId)
  // Both are compared because events without an author id carry the email as participant id.
  const isMine = useCallback((id: string) => id === userId || id === email, [userId, email])
  const withLimit = useNotSeenLimit(useVideoThumbnails(formatted.messages), {
    isMine,
    hasOlderMessages: query.hasNextPage,
    isFixed: true,
  })

  const messages = useMemo(() => {
    if (!writer) return withLimit
    const typing: KitMessage = {
      messageId: TYPING_MESSAGE,
      type: TYPING_MESSAGE,
      participantId: writer,
      date: new Date().toISOString(),
      seenBy: [],
    }
    // In front, since the list runs from newest to oldest, and after the limit has been worked
    // out, so this row plays no part in it.
    return [typing, ...withLimit]
  }, [withLimit, writer])

  return { ...query, messages, participants }
}
