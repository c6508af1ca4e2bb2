/*
 * Reads chat threads, their messages and unseen counts, and sends messages and seen marks. The
 * requests in chatThreads are plain calls; the hooks wrap them in cached queries and mutations,
 * tied together by the shared keys. Marking a message as seen invalidates the unseen count of its
 * thread, which is how the number goes down without waiting for the next interval.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useCallback } from "react"

import type { ChatMessageRecord } from "@/domain/chatMessage"

import { TOLD_BY_SCREEN, useAuthenticatedQuery, useMutationCall } from "../http/authenticatedQuery"
import { httpGet, httpPost, httpPut } from "../http/mainClient"
import { path } from "../http/paths"
import { useScreenFocus } from "../http/screenFocus"
import { useLatestMark } from "./latestMark"

/** Threads are named by numbers or texts; a link gives a text. Compare them as texts. */
export type ThreadId = number | string

/** One of those who write in a thread. */
export interface ChatUserRecord {
  id: number
  firstName?: string | null
  avatar?: string | null
  isQel?: boolean | null
  isBot?: boolean | null
}

interface ChatThreadRecord {
  id: ThreadId
  participantChatUsers: ChatUserRecord[]
}

export type NewChatMessage = Pick<ChatMessageRecord, "id" | "contents">

export const chatThreads = {
  thread: (threadId: ThreadId) =>
    httpGet<ChatThreadRecord>({ url: path`/apifo/chat-threads/${threadId}` }),
  me: (threadId: ThreadId) =>
    httpGet<ChatUserRecord>({ url: path`/apifo/chat-threads/${threadId}/me` }),
  unseen: (threadId: ThreadId) =>
    httpGet<{ count: number }>({ url: path`/apifo/chat-threads/${threadId}/unseen-count` }),
  // The list and its entries can be null, so callers have to filter before use.
  messages: (threadId: ThreadId, params: { limit: number; lastMessageId?: string }) =>
    httpGet<(ChatMessageRecord | null)[] | null>({
      url: path`/apifo/chat-message/${threadId}`,
      params: { params },
    }),
  // The caller chooses the message id, which lets a failed message be sent again under the same
  // one.
  send: (threadId: ThreadId, data: NewChatMessage & { timezone?: string }) =>
    httpPost<ChatMessageRecord>({
      url: path`/apifo/chat-message/${threadId}`,
      params: { data },
    }),
  seenMessage: (messageId: string) =>
    httpPut({ url: path`/apifo/chat-message/${messageId}/seen`, params: { data: {} } }),
}

/**
 * Query keys match by prefix, so invalidating ALL reaches every query below.
 */
const ALL = ["chat-threads", "generic"]
export const THERAPY_COMMUNITY_CHAT_QUERY_KEYS = {
  ALL,
  // The id is made a text so that 5 and "5" share one cache entry. This key is also the start of
  // UNSEEN, but not of CHAT_USER or MESSAGE_LIST: invalidating it refreshes the count and leaves
  // the messages alone.
  CHAT: (threadId: ThreadId) => [...ALL, String(threadId)],
  CHAT_USER: (threadId: ThreadId) => [...ALL, "me", String(threadId)],
  MESSAGE_LIST: (threadId: ThreadId) => [...ALL, "messages", String(threadId)],
  SEND: (threadId: ThreadId) => [...ALL, String(threadId), "send"],
  // Has no thread id: marks of different threads share this mutation key.
  SEEN: () => [...ALL, "seen"],
  UNSEEN: (threadId: ThreadId) => [...ALL, String(threadId), "unseen"],
}
const KEYS = THERAPY_COMMUNITY_CHAT_QUERY_KEYS

export const useTherapyCommunityChat = (threadId: ThreadId) =>
  useAuthenticatedQuery({
    queryKey: KEYS.CHAT(threadId),
    queryFn: async () => (await chatThreads.thread(threadId)).data,
  })

/** Under which name the user takes part. */
export const useMyChatUser = (threadId: ThreadId) =>
  useAuthenticatedQuery({
    queryKey: KEYS.CHAT_USER(threadId),
    queryFn: async () => (await chatThreads.me(threadId)).data,
  })

const COUNTING_MS = 60_000

/** How many messages of a thread the user hasn't seen; asked for while the screen is in front. */
export const useUnseenMessageCount = (threadId?: ThreadId | null) => {
  const isFocused = useScreenFocus()
  // Without focus or a thread id the query is disabled, which also stops the interval of one
  // minute.
  return useAuthenticatedQuery({
    queryKey: KEYS.UNSEEN(threadId ?? ""),
    queryFn: async () => (await chatThreads.unseen(threadId ?? "")).data.count,
    enabled: isFocused && !!threadId,
    refetchInterval: COUNTING_MS,
  })
}

/** Answers how to tell that a message, and all before it, has been seen. */
export const useMarkMessageSeen = (threadId: ThreadId) => {
  const client = useQueryClient()
  const { mutate } = useMutationCall({
    mutationKey: KEYS.SEEN(),
    mutationFn: chatThreads.seenMessage,
    onSuccess: () => client.invalidateQueries({ queryKey: KEYS.UNSEEN(threadId) }),
    meta: TOLD_BY_SCREEN,
  })
  const mark = useLatestMark(mutate)
  // The message id is what seenMessage needs; the date goes beside it as the mark's time. The
  // callback stays the same as long as mark does, so effects can depend on it.
  return useCallback(
    (message: { id: string; date: string }) => mark(message.date, message.id),
    [mark],
  )
}
