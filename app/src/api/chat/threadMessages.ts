import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useEffect, useMemo } from "react"

import type { ChatMessageRecord } from "@/domain/chatMessage"
import { getDeviceCalendar } from "@/platform/device/deviceInfo"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { sentChatMessageCreators } from "@/store/slices/sentChatMessages"
import type { AppStore } from "@/store/store"

import { TOLD_BY_SCREEN, useMutationCall } from "../http/authenticatedQuery"
import { MESSAGES_PER_PAGE, type MessagePages, putMessage, useLivePages } from "./livePages"
import { type IRRA_ERRORS, SocketEvents, useSocket, useSocketEvent } from "./socket"
import {
  chatThreads,
  THERAPY_COMMUNITY_CHAT_QUERY_KEYS as KEYS,
  type NewChatMessage,
  type ThreadId,
  useMyChatUser,
} from "./threads"

type Pages = MessagePages<ChatMessageRecord>

const NONE: ChatMessageRecord[] = []

const isMessage = (message?: ChatMessageRecord | null): message is ChatMessageRecord =>
  !!message?.id && !Number.isNaN(Date.parse(message.createdAt)) && Array.isArray(message.contents)

const readPage = async (threadId: ThreadId, lastMessageId?: string) => {
  const { data } = await chatThreads.messages(threadId, { limit: MESSAGES_PER_PAGE, lastMessageId })
  return { data: (data ?? []).filter(isMessage) }
}

const joinPages = ({ pages }: Pages) => pages.flatMap(({ data }) => data)

/** What was read, with the messages of this phone that the service doesn't have, or hasn't shown yet. */
export const addSent = (pages: Pages, sent: ChatMessageRecord[]) => {
  const known = new Set(joinPages(pages).map(({ id }) => id))
  return joinPages(sent.filter(({ id }) => !known.has(id)).reduce(putMessage, pages))
}

const getSent = (store: AppStore, threadId: ThreadId): ChatMessageRecord[] =>
  store.getState().sentChatMessages[threadId] ?? NONE

/** Those whose answer is awaited. What was under way when the app ended didn't arrive, or is shown. */
const underWay = new Set<string>()

/** The messages sent from this phone. Those without an answer are kept until the session ends. */
const useSentMessages = (threadId: ThreadId, read?: Pages) => {
  const store = useAppStore()
  const stored = useAppSelector(({ sentChatMessages }) => sentChatMessages[threadId]) ?? NONE

  const forget = useCallback(
    (isOver: (message: ChatMessageRecord) => boolean) => {
      const ids = getSent(store, threadId)
        .filter(isOver)
        .map(({ id }) => id)
      if (ids.length) store.dispatch(sentChatMessageCreators.forget({ threadId, ids }))
    },
    [store, threadId],
  )
  useEffect(() => {
    const known = new Set(read && joinPages(read).map(({ id }) => id))
    forget(({ id, status }) => !!status && known.has(id))
  }, [read, forget])
  // What has been stored comes with the pages when the room is opened again.
  useEffect(() => {
    const forgetStored = () => forget(({ status }) => !status)
    forgetStored()
    return forgetStored
  }, [forget])

  return useMemo(
    () =>
      stored.map(message =>
        message.status === "pending" && !underWay.has(message.id)
          ? { ...message, status: "failed" as const }
          : message,
      ),
    [stored],
  )
}

export interface RefusalNews {
  message?: ChatMessageRecord | null
  reason?: (typeof IRRA_ERRORS)[keyof typeof IRRA_ERRORS]
}

/** How the text of a message begins that has just come, and is written before the reader's eyes. */
export const ANIMATED_PREFIX = "/animated"

const animate = (message: ChatMessageRecord): ChatMessageRecord => ({
  ...message,
  contents: message.contents.map(part =>
    part?.type === "markdown"
      ? { ...part, data: { ...part.data, text: `${ANIMATED_PREFIX}${part.data?.text ?? ""}` } }
      : part,
  ),
})

/** The messages of a thread, newest first, kept current for as long as it is shown. */
export const useThreadMessages = (threadId: ThreadId, onRefusal?: (news: RefusalNews) => void) => {
  const socket = useSocket()
  const { data, changeMessages, ...query } = useLivePages(
    KEYS.MESSAGE_LIST(threadId),
    lastMessageId => readPage(threadId, lastMessageId),
  )
  const sent = useSentMessages(threadId, data)

  const hear = useCallback(
    ({ message }: RefusalNews) => {
      if (!isMessage(message) || String(message.threadId) !== String(threadId)) return false
      changeMessages(pages => putMessage(pages, animate(message)))
      return true
    },
    [threadId, changeMessages],
  )
  useSocketEvent(SocketEvents.NEW_CHAT_MESSAGE, hear)
  useSocketEvent(
    SocketEvents.AI_REFUSED_CHAT_MESSAGE,
    useCallback((news: RefusalNews) => void (hear(news) && onRefusal?.(news)), [hear, onRefusal]),
  )
  useEffect(() => {
    socket?.emit(SocketEvents.SOCKET_ENTERED_CHAT_THREAD, { threadId })
    return () => socket?.emit(SocketEvents.SOCKET_LEFT_CHAT_THREAD, { threadId })
  }, [socket, threadId])

  const records = useMemo(() => (data ? addSent(data, sent) : NONE), [data, sent])
  return { ...query, records }
}

/**
 * Sends a message, or one that has failed again: under the same id it is stored once. It stands in the
 * thread from the first moment on.
 */
export const useSendTherapyCommunityChatMessage = (threadId: ThreadId) => {
  const client = useQueryClient()
  const store = useAppStore()
  const authorId = useMyChatUser(threadId).data?.id ?? 0

  /** A phone whose clock is slow doesn't put a new message above older ones. */
  const getTime = () => {
    const pages = client.getQueryData<Pages>(KEYS.MESSAGE_LIST(threadId))
    const times = [...(pages ? joinPages(pages) : []), ...getSent(store, threadId)].map(
      ({ createdAt }) => Date.parse(createdAt),
    )
    return new Date(Math.max(Date.now(), ...times.map(time => time + 1))).toISOString()
  }

  const put = (message: ChatMessageRecord) => {
    store.dispatch(sentChatMessageCreators.put({ ...message, threadId }))
  }

  return useMutationCall({
    mutationKey: KEYS.SEND(threadId),
    mutationFn: ({ id, contents }: NewChatMessage) => {
      const timezone = getDeviceCalendar().timeZone ?? undefined
      return chatThreads.send(threadId, { id, contents, ...(timezone && { timezone }) })
    },
    onMutate: ({ id, contents }) => {
      underWay.add(id)
      put({
        id,
        contents,
        threadId,
        authorId,
        type: "user",
        createdAt: getTime(),
        status: "pending",
      })
    },
    onSuccess: ({ data }) => put(data),
    onError: (_, { id }) => {
      store.dispatch(sentChatMessageCreators.fail({ threadId, id }))
    },
    onSettled: (_data, _error, { id }) => {
      underWay.delete(id)
    },
    meta: TOLD_BY_SCREEN,
  })
}
