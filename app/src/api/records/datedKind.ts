import type { QueryClient, QueryKey } from "@tanstack/react-query"
import type { ApiResponse } from "../http/http"
import {
  _addEntityToCacheFactory,
  type DatedPage,
  type DatedPages,
  type DatedRecord,
  hasLostHistory,
  type RecordId,
  removeEntity,
} from "./datedPages"
import { updateToolsList } from "./toolsCache"

/** The keys of one kind of dated record: an owner's list is kept under LIST and the owner's id. */
export interface PaginatedQueryKeys {
  LIST: string[]
  CREATE: string[]
  UPDATE: string[]
  DELETE: string[]
}

/** A text is sent as it is, a time as an ISO 8601 text. */
export type Bound = string | { valueOf: () => number }

export interface ListWindow {
  start: Bound
  /** One day ahead when absent. */
  end?: Bound
  /** Newest first when absent. */
  order?: "ASC" | "DESC"
}

export interface PaginatedEndpoints<Entity extends DatedRecord, Draft extends object> {
  list: (ownerId: RecordId, window: ListWindow) => Promise<DatedPage<Entity>>
  create: (entity: Draft) => Promise<ApiResponse<Entity>>
  update: (entity: Partial<Draft> & { id: RecordId }) => Promise<ApiResponse<Entity>>
  delete: (id: RecordId) => Promise<ApiResponse>
}

/** How one kind of dated record is read, paged and kept. */
export interface DatedKind<
  Entity extends DatedRecord,
  Draft extends object,
  Owner extends object,
  Output extends DatedRecord,
> {
  queryKeys: PaginatedQueryKeys
  queries: PaginatedEndpoints<Entity, Draft>
  /** The earliest time, in ms, to which an owner's list goes back. */
  minimumTimestampGenerator: (owner: Owner | undefined) => number
  /** Gives the working form of a record when the list is read; the cache keeps the received one. */
  formatOutput?: (entity: Entity) => Output
  /** The field of a record that holds its owner's id. */
  ownerKey: keyof Entity
  /** The field of a record that holds its date. */
  paginationKey: keyof Entity
  /** The name of the list in the answer that the tools tab reads. */
  toolsField?: string
  /** 7 days when absent; in ms, like the next two. */
  listPageDuration?: number
  /** The end of the first window; when absent, one day after each request. */
  firstEndGenerator?: () => number
  /** The first window starts at a multiple of it. */
  paginationPrecision?: number
  /** The field of an owner that holds the id: "id" when absent. */
  ownerIdKey?: keyof Owner
  onCreateEntitySuccess?: (entity: Entity) => void
  onUpdateEntitySuccess?: (entity: Entity) => void
}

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
