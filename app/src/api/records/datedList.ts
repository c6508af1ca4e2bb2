import type { InfiniteData } from "@tanstack/react-query"
import { useCallback, useEffect, useMemo, useRef, useState } from "react"

import { useTimeZone } from "@/store/useRefreshEveryDay"

import { useInfiniteAuthenticatedQuery } from "../http/authenticatedQuery"
import { useScreenFocus } from "../http/screenFocus"
import type { DatedKind } from "./createRecords"
import {
  _getNextPageParamGenerator,
  createPageJoiner,
  type DatedPage,
  type DatedPages,
  type DatedRecord,
  DEFAULT_PAGE_DURATION,
  type PageWindow,
  type RecordId,
} from "./datedPages"

const STALE_TIME = 120_000
const FOCUS_REFETCH_PAUSE = 1000

/** Without `formatOutput` a record's working form is the received one. */
export const keepForm = <Entity, Output>(entity: Entity) => entity as unknown as Output

/** Formats a list's records; those of an unchanged page only once in a time zone. */
export const createPageFormatter = <Entity extends DatedRecord, Output extends DatedRecord>(
  formatOutput: (entity: Entity) => Output = keepForm,
) => {
  let known = new WeakMap<Entity[], Output[]>()
  let knownZone: string | undefined
  const formatPage = ({ data }: DatedPage<Entity>) => {
    const formatted = known.get(data) ?? data.map(entity => formatOutput(entity))
    known.set(data, formatted)
    return formatted
  }
  return (
    { pages, pageParams }: DatedPages<Entity>,
    zone: string,
  ): InfiniteData<Output[], PageWindow> => {
    if (zone !== knownZone) known = new WeakMap()
    knownZone = zone
    return { pages: pages.map(formatPage), pageParams }
  }
}

/** Allows one refetch a second for all lists of a kind. */
export const createFocusThrottle = () => {
  let last = Date.now()
  return () => {
    if (Date.now() - last <= FOCUS_REFETCH_PAUSE) return false
    last = Date.now()
    return true
  }
}

/** Refetches a stale list when its screen comes to the front, or when it turns stale there. */
const useFocusRefetch = (isStale: boolean, mayRefetch: () => boolean, refetch: () => void) => {
  const isFocused = useScreenFocus()
  const isMounted = useRef(false)
  const newestRefetch = useRef(refetch)
  newestRefetch.current = refetch
  useEffect(() => {
    const isFirstRun = !isMounted.current
    isMounted.current = true
    if (!isFirstRun && isFocused && isStale && mayRefetch()) newestRefetch.current()
  }, [isFocused, isStale, mayRefetch])
}

interface Earlier {
  /** The start of the earliest loaded window. */
  earliestStart: number
  canFetch: boolean
  hasFailed: boolean
  fetchNextPage: () => unknown
}

/** Loads older windows until the loaded ones reach back to the wanted date. */
const useEarlierWindows = ({ earliestStart, canFetch, hasFailed, fetchNextPage }: Earlier) => {
  const target = useRef(Date.now())
  const reachTarget = useCallback(() => {
    if (canFetch && earliestStart > target.current) void fetchNextPage()
  }, [canFetch, earliestStart, fetchNextPage])

  useEffect(() => {
    // After a failure only the user's next step asks again.
    if (!hasFailed) reachTarget()
  }, [reachTarget, hasFailed])

  return useCallback(
    (date: { valueOf: () => number }) => {
      target.current = Number(date)
      reachTarget()
    },
    [reachTarget],
  )
}

interface ListTools<Entity extends DatedRecord, Output extends DatedRecord> {
  formatPages: (list: DatedPages<Entity>, zone: string) => InfiniteData<Output[], PageWindow>
  mayRefetch: () => boolean
}

/** The records of one owner, newest first, read window by window as far back as a screen asks. */
export const useDatedList = <
  Entity extends DatedRecord,
  Draft extends object,
  Owner extends object,
  Output extends DatedRecord,
>(
  kind: DatedKind<Entity, Draft, Owner, Output>,
  { formatPages, mayRefetch }: ListTools<Entity, Output>,
  owner: Owner | undefined,
  enabled: boolean,
) => {
  const { queryKeys, queries, paginationKey, paginationPrecision = 1 } = kind
  const { listPageDuration = DEFAULT_PAGE_DURATION, ownerIdKey = "id" as keyof Owner } = kind
  const ownerId = owner?.[ownerIdKey] as RecordId | undefined
  // After a flight all entries stand on the days of the new zone, not only the new ones.
  const zone = useTimeZone()

  const [firstWindow] = useState((): PageWindow => {
    const start = Date.now() - listPageDuration
    return { start: start - (start % paginationPrecision), end: kind.firstEndGenerator?.() }
  })
  const list = useInfiniteAuthenticatedQuery({
    queryKey: [...queryKeys.LIST, ownerId],
    queryFn: ({ pageParam }) => queries.list(ownerId ?? 0, pageParam),
    initialPageParam: firstWindow,
    getNextPageParam: _getNextPageParamGenerator<Entity>(
      firstWindow.start,
      enabled ? kind.minimumTimestampGenerator(owner) : Date.now(),
      paginationKey,
      listPageDuration,
    ),
    staleTime: STALE_TIME,
    refetchOnWindowFocus: true,
    enabled: !!ownerId && enabled,
    select: useCallback(
      (pages: DatedPages<Entity>) => formatPages(pages, zone),
      [formatPages, zone],
    ),
  })
  const { refetch } = list
  const pages = list.data?.pages
  const windows = list.data?.pageParams

  useFocusRefetch(list.isStale, mayRefetch, () => void refetch({ cancelRefetch: false }))

  const handleDisplayEarlier = useEarlierWindows({
    earliestStart: Math.min(...[windows?.[0], windows?.at(-1)].map(w => (w ?? firstWindow).start)),
    canFetch: list.hasNextPage && !list.isFetching,
    hasFailed: list.isFetchNextPageError,
    fetchNextPage: list.fetchNextPage,
  })

  const [join] = useState(() => createPageJoiner<Output>())
  const data = useMemo(() => join(pages ?? []), [join, pages])
  const pageParams = useMemo<PageWindow[]>(
    () => (windows ? [{ start: firstWindow.start, end: Date.now() }, ...windows.slice(1)] : []),
    [firstWindow, windows],
  )

  return { ...list, data, pageParams, handleDisplayEarlier }
}
