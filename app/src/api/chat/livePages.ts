import {
  type InfiniteData,
  type QueryKey,
  useIsFetching,
  useQueryClient,
} from "@tanstack/react-query"
import { useCallback, useEffect, useLayoutEffect, useRef } from "react"

import { useInfiniteAuthenticatedQuery } from "../http/authenticatedQuery"
import { useSocket } from "./socket"

export const MESSAGES_PER_PAGE = 20
/** How often the messages are read again while no connection brings them. */
const POLLING_MS = 2_000

/** A message as a service sends it. */
export interface Dated {
  id: number | string
  createdAt: string
}

/** The messages read so far, newest first. */
export type MessagePages<Message extends Dated> = InfiniteData<{ data: Message[] }>

const timeOf = ({ createdAt }: Dated) => Date.parse(createdAt)
const isSame = (one: Dated, other: Dated) => String(one.id) === String(other.id)

const hasOlderPage = (page?: { data: Dated[] }) => (page?.data.length ?? 0) >= MESSAGES_PER_PAGE

const changePages = <Message extends Dated>(
  pages: MessagePages<Message>,
  change: (data: Message[], index: number) => Message[],
) => ({
  ...pages,
  pages: pages.pages.map((page, index) => ({ ...page, data: change(page.data, index) })),
})

/** Replaces a cached message with its newer version. Does nothing if it isn't cached. */
export const replaceMessage = <Message extends Dated>(
  pages: MessagePages<Message>,
  message: Message,
): MessagePages<Message> =>
  changePages(pages, data => data.map(known => (isSame(known, message) ? message : known)))

/**
 * Adds a message where its time belongs, or replaces it. Messages can arrive in any order, and twice.
 * One that is older than all that has been read comes with its own page.
 */
export const putMessage = <Message extends Dated>(
  pages: MessagePages<Message>,
  message: Message,
): MessagePages<Message> => {
  if (pages.pages.some(({ data }) => data.some(known => isSame(known, message))))
    return replaceMessage(pages, message)
  const isNewer = (known: Message) => timeOf(message) >= timeOf(known)
  const last = pages.pages.length - 1
  const found = pages.pages.findIndex(({ data }) => data.some(isNewer))
  if (found < 0 && hasOlderPage(pages.pages[last])) return pages
  return changePages(pages, (data, index) => {
    if (index !== (found < 0 ? last : found)) return data
    const place = data.findIndex(isNewer)
    if (place < 0) return [...data, message]
    return [...data.slice(0, place), message, ...data.slice(place)]
  })
}

/**
 * Returns a function that changes the cached messages of a conversation. If they are being fetched
 * at that moment, the change is made again afterwards, as the answer may not contain it yet.
 */
export const useChangeMessages = <Message extends Dated>(queryKey: QueryKey) => {
  const client = useQueryClient()
  const key = useRef(queryKey)
  key.current = queryKey
  const isFetching = useIsFetching({ queryKey, exact: true }) > 0
  const pending = useRef<((pages: MessagePages<Message>) => MessagePages<Message>)[]>([])

  const change = useCallback(
    (make: (pages: MessagePages<Message>) => MessagePages<Message>) => {
      client.setQueryData<MessagePages<Message>>(
        key.current,
        pages => pages && (pages.pages.length ? make(pages) : pages),
      )
      if (client.isFetching({ queryKey: key.current, exact: true })) pending.current.push(make)
    },
    [client],
  )

  useLayoutEffect(() => {
    if (!isFetching) for (const make of pending.current.splice(0)) change(make)
  }, [isFetching, change])

  return change
}

/** Reads a conversation again once a connection stands: what came before it wasn't heard. */
const useCatchUp = ({
  refetch,
  isFetchingNextPage,
}: {
  refetch: () => unknown
  isFetchingNextPage: boolean
}) => {
  const socket = useSocket()
  const caughtUp = useRef(socket)
  useEffect(() => {
    // An older page that is being read isn't interrupted.
    if (isFetchingNextPage || caughtUp.current === socket) return
    caughtUp.current = socket
    if (socket) void refetch()
  }, [socket, refetch, isFetchingNextPage])
}

/** A conversation, page by page, kept current for as long as it is shown. */
export const useLivePages = <Message extends Dated>(
  queryKey: QueryKey,
  /** The page of messages older than a known one, or the newest. */
  readPage: (before?: string) => Promise<{ data: Message[] }>,
  enabled = true,
) => {
  const socket = useSocket()
  const query = useInfiniteAuthenticatedQuery({
    queryKey,
    queryFn: ({ pageParam }) => readPage(pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ data }) => (hasOlderPage({ data }) ? String(data.at(-1)?.id) : undefined),
    staleTime: 0,
    gcTime: 0,
    refetchInterval: socket ? false : POLLING_MS,
    refetchOnWindowFocus: "always",
    enabled,
  })
  useCatchUp(query)
  return { ...query, changeMessages: useChangeMessages<Message>(queryKey) }
}
