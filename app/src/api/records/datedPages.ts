import type { InfiniteData, QueryClient, QueryKey } from "@tanstack/react-query"

import type { ApiResponse } from "../http/http"
import type { DatedKind, PaginatedQueryKeys } from "./createRecords"
import { updateToolsList } from "./toolsCache"

export type RecordId = string | number

/** A record with an id, an owner and a date; which fields hold the latter two is the kind's own. */
export interface DatedRecord {
  id: RecordId
}

/** The time from which and to which a page was read, in ms since the epoch. */
export interface PageWindow {
  start: number
  end?: number
}

export type DatedPage<Entity> = ApiResponse<Entity[]>

/** One owner's records as the cache holds them: newest window first, each with its page. */
export type DatedPages<Entity> = InfiniteData<DatedPage<Entity>, PageWindow>

export const DEFAULT_PAGE_DURATION = 7 * 24 * 60 * 60 * 1000

const toTime = (date: unknown) => {
  if (typeof date === "string") return Date.parse(date) || 0
  return Number(date ?? 0)
}

const createTimeReader =
  <Entity>(paginationKey: keyof Entity) =>
  (entity: Entity) =>
    toTime(entity[paginationKey])

/** The start of the window with which a page was asked for. */
const getRequestedStart = ({ config }: DatedPage<unknown>) => {
  try {
    const { start } = JSON.parse(String(config.params?.filter))
    return toTime(start) || undefined
  } catch {
    return undefined
  }
}

/**
 * Gives the rule for the window after the last page. The service adds the next older record to a
 * window's answer: without one there is no older history, and with one the next window reaches it.
 */
export const _getNextPageParamGenerator =
  <Entity>(
    firstStart: number,
    minimum: number,
    paginationKey: keyof Entity,
    pageDuration = DEFAULT_PAGE_DURATION,
  ) =>
  (lastPage: DatedPage<Entity>): PageWindow | undefined => {
    const start = getRequestedStart(lastPage) ?? firstStart
    const oldest = lastPage.data.at(-1)
    if (!oldest || minimum >= start) return undefined
    const oldestTime = toTime(oldest[paginationKey])
    if (oldestTime >= start) return undefined
    return { start: Math.min(start - pageDuration, oldestTime || start), end: start }
  }

const holds = <Entity extends DatedRecord>({ data }: DatedPage<Entity>, id: RecordId) =>
  data.some(entity => entity.id === id)

/** Changes only the pages that need it: the others stay the same objects, however many they are. */
const updatePages = <Entity>(
  list: DatedPages<Entity>,
  update: (page: DatedPage<Entity>, at: number) => Entity[],
): DatedPages<Entity> => ({
  ...list,
  pages: list.pages.map((page, at) => {
    const data = update(page, at)
    return data === page.data ? page : { ...page, data }
  }),
})

export const _addEntityToCacheFactory = <Entity extends DatedRecord>(
  paginationKey: keyof Entity,
) => {
  const getTime = createTimeReader(paginationKey)
  /** Puts a record where its date belongs, in place of its former copies. */
  return (list: DatedPages<Entity> | undefined, entity: Entity) => {
    if (!list?.pages.length) return undefined
    const time = getTime(entity)
    const window = list.pageParams.findIndex(({ start }) => start <= time)
    const target = window < 0 ? list.pages.length - 1 : window
    return updatePages(list, (page, at) => {
      if (at !== target && !holds(page, entity.id)) return page.data
      const others = page.data.filter(({ id }) => id !== entity.id)
      if (at !== target) return others
      return [...others, entity].sort((one, other) => getTime(other) - getTime(one))
    })
  }
}

export const removeEntity = <Entity extends DatedRecord>(
  list: DatedPages<Entity> | undefined,
  id: RecordId,
) =>
  list?.pages.length
    ? updatePages(list, page =>
        holds(page, id) ? page.data.filter(entity => entity.id !== id) : page.data,
      )
    : undefined

/** A list that holds all records there are, in one page. */
export const resetPages = <Entity>(
  paginationKey: keyof Entity,
  entities: Entity[],
): DatedPages<Entity> => {
  const getTime = createTimeReader(paginationKey)
  const data = [...entities].sort((one, other) => getTime(one) - getTime(other)).reverse()
  const oldest = data.at(-1)
  const start = oldest ? getTime(oldest) : Date.now()
  const params = { filter: JSON.stringify({ start: new Date(start) }) }
  return {
    pages: [{ status: 200, statusText: "success", data, config: { params } }],
    pageParams: [{ start }],
  }
}

/**
 * True when the last page held a record older than its window and, after a change, holds none: the
 * list then no longer knows whether older history exists, and must ask again.
 */
export const hasLostHistory = <Entity>(
  before: DatedPages<Entity> | undefined,
  after: DatedPages<Entity> | undefined,
  paginationKey: keyof Entity,
) => {
  const reachesBack = (list?: DatedPages<Entity>) => {
    const start = list?.pageParams.at(-1)?.start
    const oldest = list?.pages.at(-1)?.data.at(-1)
    return !!oldest && start !== undefined && toTime(oldest[paginationKey]) < start
  }
  return reachesBack(before) && !reachesBack(after)
}

/**
 * Joins pages into one list. Of a record that several pages hold, the first copy stays. What it
 * finds out about a page it keeps, so that a change costs what the changed page costs.
 */
export const createPageJoiner = <Entity extends DatedRecord>() => {
  /** How many pages hold a record. */
  const counts = new Map<RecordId, number>()
  /** Of records that several pages hold, the page that shows it. */
  const shownBy = new Map<RecordId, Entity[]>()
  /** What each page shows. */
  let parts = new Map<Entity[], Entity[]>()

  const countPage = (page: Entity[], change: 1 | -1, moved: Set<RecordId>) => {
    for (const { id } of page) {
      const count = (counts.get(id) ?? 0) + change
      if (count) counts.set(id, count)
      else counts.delete(id)
      if (count > 1 || shownBy.has(id)) moved.add(id)
    }
  }

  const settle = (pages: Entity[][], moved: Set<RecordId>) => {
    for (const id of moved) shownBy.delete(id)
    for (const page of pages)
      for (const { id } of page) {
        if (!moved.has(id)) continue
        parts.delete(page)
        if (!shownBy.has(id)) shownBy.set(id, page)
      }
  }

  const getPart = (page: Entity[]) =>
    parts.get(page) ?? page.filter(({ id }) => (shownBy.get(id) ?? page) === page)

  return (pages: Entity[][]): Entity[] => {
    const current = new Set(pages)
    const moved = new Set<RecordId>()
    for (const page of parts.keys()) if (!current.has(page)) countPage(page, -1, moved)
    for (const page of pages) if (!parts.has(page)) countPage(page, 1, moved)
    if (moved.size) settle(pages, moved)
    parts = new Map(pages.map(page => [page, getPart(page)]))
    const joined: Entity[] = []
    return joined.concat(...parts.values())
  }
}

/** What the functions below need to know of a kind. */
type ListKind<Entity extends DatedRecord> = Pick<
  DatedKind<Entity, never, never, never>,
  "queryKeys" | "ownerKey" | "paginationKey" | "toolsField"
>

/** The beginning of the keys under which `readBetween` is cached: whatever is written drops them. */
export const getBetweenKey = ({ LIST }: Pick<PaginatedQueryKeys, "LIST">) => [`${LIST[0]}Between`]

/** Builds the functions that write records of one kind straight into the cached lists. */
export const createListWriters = <Entity extends DatedRecord>({
  queryKeys,
  ownerKey,
  paginationKey,
  toolsField,
}: ListKind<Entity>) => {
  type Pages = DatedPages<Entity>
  const addEntityToCache = _addEntityToCacheFactory<Entity>(paginationKey)

  const updateLists = async (
    client: QueryClient,
    isWanted: (key: QueryKey) => boolean,
    update: (list: Pages | undefined) => Pages | undefined,
  ) => {
    void client.invalidateQueries({ queryKey: getBetweenKey(queryKeys) })
    const lists = client
      .getQueryCache()
      .findAll({ queryKey: queryKeys.LIST, predicate: ({ queryKey }) => isWanted(queryKey) })
    for (const list of lists) {
      // An answer still under way may be older than this write and would undo it: ask again.
      const { fetchStatus, fetchMeta } = list.state
      await list.cancel({ revert: true })
      const before = client.getQueryData<Pages>(list.queryKey)
      const after = client.setQueryData<Pages>(list.queryKey, update)
      if (hasLostHistory(before, after, paginationKey))
        void client.invalidateQueries({ queryKey: list.queryKey })
      else if (fetchStatus !== "idle")
        list.fetch(undefined, { meta: fetchMeta ?? undefined }).catch(() => {})
    }
  }

  /** In the answer of the tools tab a record stands anywhere in its list. */
  const updateTools = async (client: QueryClient, id: RecordId, entity?: Entity) => {
    if (!toolsField) return
    const childId = entity && ownerKey === "childId" ? String(entity[ownerKey]) : undefined
    await updateToolsList<Entity>(client, { field: toolsField, childId }, list => [
      ...(entity ? [entity] : []),
      ...list.filter(known => String(known.id) !== String(id)),
    ])
  }

  return {
    addEntityToCache,
    /** Puts a stored record into its owner's list. */
    putIntoLists: async (client: QueryClient, entity: Entity) => {
      await updateLists(
        client,
        // An id can be a number in one place and a text in another.
        key => String(key[queryKeys.LIST.length]) === String(entity[ownerKey]),
        list => addEntityToCache(list, entity),
      )
      await updateTools(client, entity.id, entity)
    },
    deleteEntityFromCache: async (client: QueryClient, id: RecordId) => {
      await updateLists(
        client,
        () => true,
        list => removeEntity(list, id),
      )
      await updateTools(client, id)
    },
  }
}
