import { type RefObject, useCallback, useEffect, useRef, useState } from "react"

import { useAppStore } from "@/store/hooks"
import { draftChatMessageCreators } from "@/store/slices/chatDraftMessages"

import { type ChatInputHandle, joinTexts } from "../parts/ChatInput"

/** Texts under way, by room, and the fields that are open. */
const sending = new Map<number, string>()
const fields = new Map<number, RefObject<ChatInputHandle | null>>()

const sendingKey = (discussionId: number) => `${discussionId}:sending`

/**
 * Keeps the text written in a room until it is sent, also when the app is closed. A text that is
 * being sent is stored beside the one being typed.
 */
export const useRoomDraft = (discussionId: number) => {
  const store = useAppStore()
  const field = useRef<ChatInputHandle>(null)
  const read = useCallback(
    (key: number | string) => store.getState().chatDraftMessages[key] ?? "",
    [store],
  )
  const write = useCallback(
    (key: number | string, message: string) =>
      void store.dispatch(draftChatMessageCreators.setDraft({ discussionId: key, message })),
    [store],
  )
  const [initialMessage] = useState(() => read(discussionId))

  useEffect(() => {
    fields.set(discussionId, field)
    return () => {
      if (fields.get(discussionId) === field) fields.delete(discussionId)
    }
  }, [discussionId])

  /** Into the field, or into the draft when the room has been left. */
  const putBack = useCallback(
    (text: string) => {
      const open = fields.get(discussionId)?.current
      if (open) open.putBack(text)
      else write(discussionId, joinTexts(text, read(discussionId)))
    },
    [discussionId, read, write],
  )

  return {
    field,
    initialMessage,
    keep: useCallback((text: string) => write(discussionId, text), [discussionId, write]),

    begin: useCallback(
      (text: string) => {
        sending.set(discussionId, text)
        write(sendingKey(discussionId), text)
        write(discussionId, "")
      },
      [discussionId, write],
    ),

    end: useCallback(
      (text: string, isSent: boolean) => {
        sending.delete(discussionId)
        if (!isSent) putBack(text)
        write(sendingKey(discussionId), "")
      },
      [discussionId, putBack, write],
    ),

    /** What was under way when the app ended, unless the room shows that it has arrived. */
    recover: useCallback(
      (newestOwnText?: string) => {
        const text = read(sendingKey(discussionId))
        if (!text || sending.has(discussionId)) return
        if (text !== newestOwnText) putBack(text)
        write(sendingKey(discussionId), "")
      },
      [discussionId, putBack, read, write],
    ),
  }
}
