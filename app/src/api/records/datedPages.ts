import type { InfiniteData } from "@tanstack/react-query"

import type { ApiResponse } from "../http/http"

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
