/*
 * Keeps one shared record of unseen message counts. The provider runs the query, which is repeated
 * at an interval, on focus and when a chat notification arrives in the foreground; components
 * below it read the result from the context and start no query of their own.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useMemo } from "react"

import { onForegroundMessage } from "@/platform/notifications/notifications"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"
import { QUERY_OPTIONS } from "./http/queryClient"

export const DISCUSSION_KEYS = {
  getList: ["discussionList"],
  unseen: ["unseenMessages"],
  // `useAnswerForm` writes to the cache under this key, so its shape and the numeric id must match
  // wherever messages are read.
  getMessages: (id: number) => ["messages", id],
  setLastSeenMessage: (id: number) => ["setLastSeenMessage", id],
}

interface UnseenEntry {
  discussionId: number
  notSeenCount: number
}

/** Unseen messages by discussion. */
type UnseenCounts = Record<string, number>

interface UnseenValue {
  data: UnseenCounts
  refetch: () => void
}

/**
 * Without a provider above, readers get no counts and a `refetch` that does nothing.
 */
const UnseenCountContext = createContext<UnseenValue>({ data: {}, refetch: () => {} })

const useUnseenQuery = () =>
  useAuthenticatedQuery({
    queryKey: DISCUSSION_KEYS.unseen,
    queryFn: async () =>
      (await httpGet<UnseenEntry[]>({ url: "/apifo/discussion_events/notSeenCount" })).data,
    refetchInterval: QUERY_OPTIONS.REFETCH_UNSEEN_MSG_TIME,
    refetchOnWindowFocus: "always",
  })

const useCurrentCounts = (): UnseenValue => {
  const { data: entries, refetch } = useUnseenQuery()

  useEffect(
    () =>
      onForegroundMessage(({ data }) => {
        if (data?.subtype === "chat") void refetch()
      }),
    [refetch],
  )

  // [{ discussionId: 3, notSeenCount: 2 }] becomes { "3": 2 }; before the first answer the record
  // is empty. The memo spares the context's readers a render while nothing has changed.
  return useMemo(() => {
    const counts = entries?.map(({ discussionId, notSeenCount }) => [discussionId, notSeenCount])
    return { data: Object.fromEntries(counts ?? []), refetch: () => void refetch() }
  }, [entries, refetch])
}

/** Provides the unread counts to every signed-in screen, and keeps them current. */
export const UnseenCountProvider = ({ children }: PropsWithChildren) => (
  <UnseenCountContext value={useCurrentCounts()}>{children}</UnseenCountContext>
)

export const useUnseenCount = () => useContext(UnseenCountContext)
