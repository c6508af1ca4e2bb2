import type { KitMessage } from "@qel/chat-kit"
import { useMemo, useRef } from "react"
import { useTranslation } from "react-i18next"

import { useRoomEvents } from "@/api/chat/rooms"
import { useAppSelector } from "@/store/hooks"

import { findNotSeenLimit, injectNotSeenLimit, type NotSeenLimit } from "../parts/notSeenLimit"
import { formatMessages } from "./formatEvents"
import { useParticipants } from "./useParticipants"
import { useStaffTyping } from "./useStaffTyping"
import { useVideoThumbnails } from "./useVideoThumbnails"

export const TYPING_MESSAGE = "typing"

/** Computed once, so that the line stays where it was when the room was opened. */
const useNotSeenLimit = (messages: readonly KitMessage[], hasOlderMessages: boolean) => {
  const userId = useAppSelector(({ user }) => String(user.data.id))
  const email = useAppSelector(({ user }) => user.data.email)
  const limit = useRef<NotSeenLimit>(undefined)
  limit.current ??= findNotSeenLimit(messages, {
    isMine: id => id === userId || id === email,
    hasOlderMessages,
  })
  return limit.current
}

/** What a room shows, newest first, and who takes part. */
export const useRoomMessages = (discussionId: number) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.DISCUSSION.NOT_SEEN" })
  const { rawMessages, lastEventId, ...query } = useRoomEvents(discussionId)
  const formatted = useMemo(() => formatMessages(rawMessages), [rawMessages])
  const participants = useParticipants(discussionId, lastEventId, formatted.participants)
  const limit = useNotSeenLimit(formatted.messages, query.hasNextPage)
  const writer = useStaffTyping(discussionId)
  const shown = useVideoThumbnails(formatted.messages)

  const messages = useMemo(() => {
    const withLimit = injectNotSeenLimit(shown, limit, {
      precise: count => t("PRECISE", { count }),
      fuzzy: count => t("FUZZY", { count }),
    })
    if (!writer) return withLimit
    const typing: KitMessage = {
      messageId: TYPING_MESSAGE,
      type: TYPING_MESSAGE,
      participantId: writer,
      date: new Date().toISOString(),
      seenBy: [],
    }
    return [typing, ...withLimit]
  }, [shown, limit, writer, t])

  return { ...query, messages, participants }
}
