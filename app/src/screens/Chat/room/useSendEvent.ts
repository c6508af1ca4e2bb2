import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useRef } from "react"

import type { MessagePages } from "@/api/chat/livePages"
import { type DiscussionEvent, discussion, type NewEvent, useReadNewest } from "@/api/chat/rooms"
import { DISCUSSION_KEYS } from "@/api/discussions"
import { getErrorStatus } from "@/api/http/errors"
import { useAppSelector } from "@/store/hooks"

/** The service has said no, so nothing was stored. Other failures leave that open. */
const isRefusal = (error: unknown) => {
  const status = getErrorStatus(error)
  return status >= 400 && status < 500 && status !== 408
}

/**
 * Sends a message to a room. After a lost connection it may have arrived anyway, so it is searched
 * in the room before it counts as failed, and again before it is sent once more.
 */
export const useSendEvent = (discussionId: number, isMidwife: boolean) => {
  const client = useQueryClient()
  const email = useAppSelector(({ user }) => user.data.email)
  const readNewest = useReadNewest(discussionId)
  /** Messages that may have arrived, each with those that were there before it. */
  const open = useRef(new Map<string, ReadonlySet<string>>())

  const getKnownIds = useCallback(() => {
    const key = DISCUSSION_KEYS.getMessages(discussionId)
    const read = client.getQueryData<MessagePages<DiscussionEvent>>(key)
    return read && new Set(read.pages.flatMap(({ data }) => data.map(({ id }) => id)))
  }, [client, discussionId])

  const hasArrived = useCallback(
    async (content: string) => {
      const known = open.current.get(content)
      if (!known) return false
      const events = await readNewest()
      const isFound = events.some(
        event => event.authorEmail === email && event.content === content && !known.has(event.id),
      )
      if (isFound) open.current.delete(content)
      return isFound
    },
    [email, readNewest],
  )

  return useCallback(
    async ({ content, type }: Pick<NewEvent, "content" | "type">) => {
      if (await hasArrived(content)) return
      const known = open.current.get(content) ?? getKnownIds()
      const post = isMidwife ? discussion.postMessagePregnancy : discussion.postMessageChild
      try {
        await post({ content, discussionId, type })
        open.current.delete(content)
      } catch (error) {
        if (isRefusal(error)) throw error
        if (known) open.current.set(content, known)
        if (!(await hasArrived(content).catch(() => false))) throw error
      }
      // The message comes by the live connection; should that be dead, it shows all the same.
      void readNewest().catch(() => {})
    },
    [discussionId, isMidwife, getKnownIds, hasArrived, readNewest],
  )
}
