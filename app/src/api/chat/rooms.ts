import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useMemo } from "react"

import { DISCUSSION_KEYS } from "../discussions"
import { TOLD_BY_SCREEN, useAuthenticatedQuery, useMutationCall } from "../http/authenticatedQuery"
import { httpGet, httpPost, httpPut } from "../http/mainClient"
import { path } from "../http/paths"
import { useLatestMark } from "./latestMark"
import {
  MESSAGES_PER_PAGE,
  type MessagePages,
  putMessage,
  replaceMessage,
  useChangeMessages,
  useLivePages,
} from "./livePages"
import { SocketEvents, useSocketEvent } from "./socket"

/** One entry of a room. Any field but the first three can be missing, or null. */
export interface DiscussionEvent {
  id: string
  type: string
  createdAt: string
  content?: string | number | null
  thumbnail?: string | null
  authorId?: number | null
  authorEmail?: string | null
  authorName?: string | null
  authorAvatar?: string | null
  isQel?: boolean | null
  seenBy?: { appUserId: number; date: string }[] | null
  form?: { slug: string; title?: string } | null
  formAnswers?: { locked?: boolean } | null
}

export interface Discussion {
  id: number
  /** Missing or null for the parent's room. */
  kidId?: number | null
  lastEvent?: DiscussionEvent | null
  lastSubject?: { id: number } | null
}

export interface DiscussionList {
  pregnancy?: Discussion | null
  children?: Discussion[] | null
}

interface PageQuery {
  limit: number
  lastEventId?: string
}

export interface NewEvent {
  /** A text, or the address of an uploaded file. */
  content: string
  discussionId: number
  type: "text" | "image" | "video"
}

interface UploadBody {
  filename: string
  ContentType: string
  /** The profession of those who answer in the room. */
  type: "midwife" | "nurse"
}

export const discussion = {
  getList: () => httpGet<DiscussionList>({ url: "/apifo/discussions" }),
  getMessages: (roomId: number, query: PageQuery, timeout?: number) =>
    httpGet<DiscussionEvent[] | null>({
      url: path`/apifo/discussion_events/${roomId}`,
      params: { params: { ...query } },
      timeout,
    }),
  setLastSeenMessage: (roomId: number, olderSeenEvent: string) =>
    httpPut({
      url: path`/apifo/discussion_events/${roomId}/seen`,
      params: { data: { olderSeenEvent } },
    }),
  postMessageChild: (data: NewEvent) =>
    httpPost({ url: "/apifo/discussion_events", params: { data } }),
  postMessagePregnancy: (data: NewEvent) =>
    httpPost({ url: "/apifo/discussion_events-midwife", params: { data } }),
  getSignedUrl: (data: UploadBody) =>
    httpPost<{ url: string; readUrl: string }>({
      url: "/apifo/discussion_events/s3-uploader",
      params: { data },
    }),
}

export const useDiscussions = (enabled = true) =>
  useAuthenticatedQuery({
    queryKey: DISCUSSION_KEYS.getList,
    queryFn: async () => (await discussion.getList()).data,
    staleTime: 0,
    gcTime: 0,
    enabled,
  })

const isEvent = (event: DiscussionEvent | null): event is DiscussionEvent =>
  !!event?.id && !!event.type && !Number.isNaN(Date.parse(event.createdAt))

/** A page of a room. One bad entry doesn't spoil it. */
const readPage = async (roomId: number, lastEventId?: string, timeout?: number) => {
  const query = { limit: MESSAGES_PER_PAGE, lastEventId }
  const { data } = await discussion.getMessages(roomId, query, timeout)
  return { data: (data ?? []).filter(isEvent).map(event => ({ ...event, id: String(event.id) })) }
}

const NO_EVENTS: DiscussionEvent[] = []
const joinPages = ({ pages, pageParams }: MessagePages<DiscussionEvent>) => ({
  rawMessages: pages.flatMap(({ data }) => data),
  /**
   * The parameter of the oldest page that was read; undefined while there is only the newest page.
   */
  lastEventId: pageParams.at(-1) as string | undefined,
})

interface RoomNews {
  discussionId: number
  event: DiscussionEvent
}

/** The events of a room, newest first, kept current for as long as it is shown. */
export const useRoomEvents = (roomId: number) => {
  const { data, changeMessages, ...query } = useLivePages(
    DISCUSSION_KEYS.getMessages(roomId),
    lastEventId => readPage(roomId, lastEventId),
  )
  const read = useMemo(() => data && joinPages(data), [data])

  const hear = useCallback(
    (change: typeof putMessage<DiscussionEvent>, { discussionId, event }: RoomNews) => {
      if (discussionId !== roomId || !isEvent(event)) return
      changeMessages(pages => change(pages, { ...event, id: String(event.id) }))
    },
    [roomId, changeMessages],
  )
  useSocketEvent(
    SocketEvents.NEW_MOBILE_DISCUSSION_EVENT,
    useCallback((news: RoomNews) => hear(putMessage, news), [hear]),
  )
  useSocketEvent(
    SocketEvents.UPDATE_MOBILE_DISCUSSION_EVENT,
    useCallback((news: RoomNews) => hear(replaceMessage, news), [hear]),
  )

  return { ...query, rawMessages: read?.rawMessages ?? NO_EVENTS, lastEventId: read?.lastEventId }
}

/** Short, as the user is waiting to see whether a message was sent. */
const NEWEST_TIMEOUT_MS = 5_000

/** Reads the newest events of a room and shows those that are missing. */
export const useReadNewest = (roomId: number) => {
  const changeMessages = useChangeMessages<DiscussionEvent>(DISCUSSION_KEYS.getMessages(roomId))
  return useCallback(async () => {
    const { data } = await readPage(roomId, undefined, NEWEST_TIMEOUT_MS)
    changeMessages(pages => data.reduceRight(putMessage, pages))
    return data
  }, [roomId, changeMessages])
}

/** Answers how to tell the service up to which time a room has been read. */
export const usePutSeenMessage = (roomId: number) => {
  const client = useQueryClient()
  const { mutate: send } = useMutationCall({
    mutationKey: DISCUSSION_KEYS.setLastSeenMessage(roomId),
    mutationFn: (time: number) =>
      discussion.setLastSeenMessage(roomId, new Date(time).toISOString()),
    onSuccess: () => client.invalidateQueries({ queryKey: DISCUSSION_KEYS.unseen }),
    meta: TOLD_BY_SCREEN,
  })
  const mark = useLatestMark(send)
  return useCallback((date: string) => mark(date, new Date(date).getTime()), [mark])
}
