import { type RefObject, useCallback, useEffect, useRef, useState } from "react"

import { type ChatInputHandle, joinTexts } from "../parts/ChatInput"
import { useDraft } from "../parts/useDraft"

/** Texts under way, by room, and the fields that are open. */
const sending = new Map<number, string>()
const fields = new Map<number, RefObject<ChatInputHandle | null>>()

/**
 * Keeps the text written in a room until it is sent, also when the app is closed. A text that is
 * being sent is stored beside the one being typed.
 */
export const useRoomDraft = (discussionId: number) => {
  const field = useRef<ChatInputHandle>(null)
  const draft = useDraft(discussionId)
  const underWay = useDraft(`${discussionId}:sending`)
  const [initialMessage] = useState(draft.read)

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
      else draft.write(joinTexts(text, draft.read()))
    },
    [discussionId, draft],
  )

  return {
    field,
    initialMessage,
    keep: draft.write,

    begin: useCallback(
      (text: string) => {
        sending.set(discussionId, text)
        underWay.write(text)
        draft.write("")
      },
      [discussionId, draft, underWay],
    ),

    end: useCallback(
      (text: string, isSent: boolean) => {
        sending.delete(discussionId)
        if (!isSent) putBack(text)
        underWay.write("")
      },
      [discussionId, putBack, underWay],
    ),

    /** What was under way when the app ended, unless the room shows that it has arrived. */
    recover: useCallback(
      (newestOwnText?: string) => {
        const text = underWay.read()
        if (!text || sending.has(discussionId)) return
        if (text !== newestOwnText) putBack(text)
        underWay.write("")
      },
      [discussionId, putBack, underWay],
    ),
  }
}
