import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import { useCallback, useEffect } from "react"
import type { ChatMessageRecord } from "@/domain/chatMessage"

import { useAppStore } from "@/store/hooks"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { httpGet, httpPost } from "../http/mainClient"
import { SocketEvents, useSocket, useSocketEvent } from "./socket"
import type { ThreadId } from "./threads"

export const AI_CHAT_THREAD_TYPE = { CHILD: "AI_CHILD_CHAT", PARENT: "AI_PARENT_CHAT" } as const

/** One of the user's conversations with the assistant, about herself or about a child. */
export interface ChatThreadMetadata {
  id: ThreadId
  chatThreadId: ThreadId
  type: (typeof AI_CHAT_THREAD_TYPE)[keyof typeof AI_CHAT_THREAD_TYPE]
  childId?: number | null
  familyId?: number | null
  appUserId?: number | null
  lastMessage?: ChatMessageRecord | null
}

type CreationArguments =
  | { type: typeof AI_CHAT_THREAD_TYPE.PARENT }
  | { type: typeof AI_CHAT_THREAD_TYPE.CHILD; childId: number }

export const aiChatThreads = {
  get: () => httpGet<ChatThreadMetadata[] | null>({ url: "/apifo/ai-chat-threads" }),
  create: (data: CreationArguments) =>
    httpPost<Pick<ChatThreadMetadata, "id" | "lastMessage">>({
      url: "/apifo/ai-chat-threads",
      params: { data },
    }),
}

const ROOT = ["aiChatThreads"]
export const AI_CHAT_THREADS_QUERY_KEYS = {
  _ROOT: ROOT,
  GET: () => [...ROOT, "get"],
  CREATE: (args: CreationArguments) => [...ROOT, "create", ...Object.values(args)],
}

type ThreadList = readonly ChatThreadMetadata[]

/** The list with a message as the newest of its thread, unless a newer one is known. */
export const updateLastMessageInThreadList = (
  list: ThreadList,
  message: ChatMessageRecord,
): ThreadList =>
  list.map(thread => {
    if (String(thread.id) !== String(message.threadId)) return thread
    const known = Date.parse(thread.lastMessage?.createdAt ?? "")
    return Date.parse(message.createdAt) < known ? thread : { ...thread, lastMessage: message }
  })

/** A list that isn't there, or is just being read, is read anew: a part of it would pass for the whole. */
const changeThreadList = (client: QueryClient, change: (list: ThreadList) => ThreadList) => {
  const queryKey = AI_CHAT_THREADS_QUERY_KEYS.GET()
  const list = client.getQueryData<ThreadList>(queryKey)
  if (list) client.setQueryData(queryKey, change(list))
  if (!list || client.isFetching({ queryKey })) void client.invalidateQueries({ queryKey })
}

/** Answers how to tell the list of a thread's new message. */
export const useTellThreadList = () => {
  const client = useQueryClient()
  return useCallback(
    (message?: ChatMessageRecord | null) => {
      if (message) changeThreadList(client, list => updateLastMessageInThreadList(list, message))
    },
    [client],
  )
}

/** Follows the threads' newest messages while a connection stands. */
export const useUpdateAIChatLastMessagesWithSocket = (threadIds: string) => {
  const socket = useSocket()
  const tell = useTellThreadList()
  const hear = useCallback(
    ({ message }: { message?: ChatMessageRecord | null }) => tell(message),
    [tell],
  )
  useSocketEvent(SocketEvents.NEW_CHAT_MESSAGE, hear)
  useSocketEvent(SocketEvents.AI_REFUSED_CHAT_MESSAGE, hear)
  useEffect(() => {
    const emit = (event: string) => {
      for (const threadId of threadIds.split(" ").filter(Boolean)) socket?.emit(event, { threadId })
    }
    emit(SocketEvents.SOCKET_ENTERED_CHAT_THREAD)
    return () => emit(SocketEvents.SOCKET_LEFT_CHAT_THREAD)
  }, [socket, threadIds])
}

export const useGetAIChatThreads = (enabled: boolean) => {
  const query = useAuthenticatedQuery({
    queryKey: AI_CHAT_THREADS_QUERY_KEYS.GET(),
    queryFn: async (): Promise<ThreadList> => (await aiChatThreads.get()).data ?? [],
    enabled,
  })
  useUpdateAIChatLastMessagesWithSocket((query.data ?? []).map(({ id }) => id).join(" "))
  return query
}

/** The thread about the user or a child, begun if need be. To ask again changes nothing. */
export const useCreateAIChatThread = ({
  args,
  enabled,
}: {
  args: CreationArguments
  enabled: boolean
}) => {
  const client = useQueryClient()
  const store = useAppStore()
  return useAuthenticatedQuery({
    queryKey: AI_CHAT_THREADS_QUERY_KEYS.CREATE(args),
    queryFn: async () => {
      const { data } = await aiChatThreads.create(args)
      const { id: appUserId, familyId } = store.getState().user.data
      const owner = args.type === AI_CHAT_THREAD_TYPE.CHILD ? { familyId } : { appUserId }
      changeThreadList(client, list =>
        list.some(({ id }) => String(id) === String(data.id))
          ? list
          : [...list, { lastMessage: null, ...data, chatThreadId: data.id, ...args, ...owner }],
      )
      return data
    },
    enabled,
  })
}
