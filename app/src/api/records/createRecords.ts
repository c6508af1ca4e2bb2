import { type MutationMeta, useQueryClient } from "@tanstack/react-query"

import { getDayText, localDate } from "@/domain/dates"
import { followStored } from "@/domain/text"
import type { Kid } from "@/domain/user"

import { useMutationCall } from "../http/authenticatedQuery"
import { readField } from "../http/errors"
import { isGone } from "../http/failureTexts"
import type { ApiResponse } from "../http/http"
import { httpDelete, httpGet, httpPost, httpPut } from "../http/mainClient"
import { path } from "../http/paths"
import { type Edited, getChanges } from "./changes"
import { createFocusThrottle, createPageFormatter, keepForm, useDatedList } from "./datedList"
import {
  createListWriters,
  type DatedPage,
  type DatedPages,
  type DatedRecord,
  getBetweenKey,
  type RecordId,
  resetPages,
} from "./datedPages"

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
  /** The field of a record that holds a text of the parents' own: "comment" when absent. */
  textField?: keyof Entity & string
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

const DAY = 24 * 60 * 60 * 1000

const toBound = (bound: Bound) =>
  typeof bound === "string" ? bound : new Date(bound.valueOf()).toISOString()

interface EndpointOptions<Entity> {
  /** The path on the main service. */
  baseUrl: string
  /** The service finds the owner from the signed-in user. */
  ownerIdAppUser?: boolean
  /** Maps every record of a response. */
  formatOutput?: (entity: Entity) => Entity
}

/** The calls of one kind of dated record. `Draft` is what a screen sends to create one. */
export const getPaginatedEndpoints = <
  Entity extends DatedRecord,
  Draft extends object = Partial<Entity>,
>({
  baseUrl,
  ownerIdAppUser = false,
  formatOutput = entity => entity,
}: EndpointOptions<Entity>): PaginatedEndpoints<Entity, Draft> => {
  const formatAnswer = (answer: ApiResponse<Entity>) => ({
    ...answer,
    data: formatOutput(answer.data),
  })
  return {
    list: async (ownerId, { start, end = Date.now() + DAY, order = "DESC" }) => {
      const filter = JSON.stringify({ start: toBound(start), end: toBound(end), order })
      const answer = await httpGet<Entity[]>({
        url: ownerIdAppUser ? baseUrl : baseUrl + path`/all/${ownerId}`,
        params: { params: { filter } },
      })
      return { ...answer, data: answer.data.map(entity => formatOutput(entity)) }
    },
    create: async data => formatAnswer(await httpPost({ url: baseUrl, params: { data } })),
    update: async ({ id, ...data }) =>
      formatAnswer(await httpPut({ url: baseUrl + path`/${id}`, params: { data } })),
    delete: id => httpDelete({ url: baseUrl + path`/${id}` }),
  }
}

export interface WriteOptions {
  /** How a failure is reported: see `mutationMeta` in queryClient.ts. */
  meta?: MutationMeta
  /** Runs after an answer as well as after a failure. */
  onSettled?: () => void
}

/** Builds the list, the writes and the cache functions of one kind of dated record. */
export const getPaginatedHooks = <
  Entity extends DatedRecord,
  Draft extends object,
  Owner extends object,
  Output extends DatedRecord = Entity,
>(
  kind: DatedKind<Entity, Draft, Owner, Output>,
) => {
  const { queryKeys, queries } = kind
  const { addEntityToCache, putIntoLists, deleteEntityFromCache } = createListWriters(kind)
  const tools = {
    formatPages: createPageFormatter(kind.formatOutput),
    mayRefetch: createFocusThrottle(),
  }

  /**
   * What an edit sends. Of a text that the other parent has changed as well since the form was
   * opened, both versions are kept.
   */
  const getEdit = async (entity: Edited<Partial<Draft> & { id: RecordId }>) => {
    const { ownerKey, paginationKey, textField = "comment" } = kind
    const { before } = entity
    const changes = getChanges<Partial<Draft> & { id: RecordId }>(entity)
    const date = readField(before, String(paginationKey))
    if (!before || !date || !(textField in changes)) return changes
    const owner = readField(entity, String(ownerKey)) as RecordId | undefined
    const { data } = await queries.list(owner ?? 0, { start: String(date), end: String(date) })
    const newest = data.find(({ id }) => String(id) === String(entity.id))
    const [typed, former, stored] = [changes, before, newest ?? before].map(record =>
      String(readField(record, textField) ?? ""),
    )
    return stored === former
      ? changes
      : { ...changes, [textField]: followStored(typed, former, stored) }
  }

  return {
    useEntityList: (owner: Owner | undefined, enabled = true) =>
      useDatedList(kind, tools, owner, enabled),

    useCreateEntity: (options?: WriteOptions) => {
      const client = useQueryClient()
      return useMutationCall({
        ...options,
        mutationKey: queryKeys.CREATE,
        mutationFn: (entity: Draft) => queries.create(entity),
        onSuccess: ({ data }) => {
          kind.onCreateEntitySuccess?.(data)
          return putIntoLists(client, data)
        },
      })
    },

    useEditEntity: (options?: WriteOptions) => {
      const client = useQueryClient()
      return useMutationCall({
        ...options,
        mutationKey: queryKeys.UPDATE,
        mutationFn: async (entity: Edited<Partial<Draft> & { id: RecordId }>) =>
          queries.update(await getEdit(entity)),
        onSuccess: ({ data }) => {
          kind.onUpdateEntitySuccess?.(data)
          return putIntoLists(client, data)
        },
        onError: (error, entity) =>
          isGone(error, entity) ? deleteEntityFromCache(client, entity.id) : undefined,
      })
    },

    useDeleteEntity: (options?: WriteOptions) => {
      const client = useQueryClient()
      return useMutationCall({
        ...options,
        mutationKey: queryKeys.DELETE,
        mutationFn: (id: RecordId) => queries.delete(id),
        onSuccess: (_answer, id) => deleteEntityFromCache(client, id),
      })
    },

    /** A part of an owner's history by itself, however far back; the next older record comes along. */
    between: {
      key: getBetweenKey(queryKeys),
      read: async (ownerId: RecordId, window: ListWindow) => {
        const { data } = await queries.list(ownerId, window)
        return data.map(kind.formatOutput ?? keepForm<Entity, Output>)
      },
    },

    addEntityToCache,
    deleteEntityFromCache,
    /** A list of the given records alone; what was cached is left out. */
    resetCache: (_previous: DatedPages<Entity> | undefined, entities: Entity[]) =>
      resetPages(kind.paginationKey, entities),
  }
}

/** The keys under which the lists and the writes of a kind of record are kept. */
export const createQueryKeys = (name: string, listName = name): PaginatedQueryKeys => ({
  LIST: [listName],
  CREATE: [`${name}Create`],
  UPDATE: [`${name}Update`],
  DELETE: [`${name}Delete`],
})

type Kind<Entity extends DatedRecord, Owner extends object, Output extends DatedRecord> = Omit<
  DatedKind<Entity, never, Owner, Output>,
  "queries"
> &
  Pick<EndpointOptions<Entity>, "baseUrl" | "ownerIdAppUser"> & {
    paginationKey: keyof Entity & string
  }

/**
 * A resource of dated records: the hooks that list and write them, and its cache functions. Every
 * record gets the local `day` of its date.
 */
export const createRecords = <
  Owner extends object,
  Entity extends DatedRecord & { day: string },
  Output extends DatedRecord = Entity,
  Draft extends object = Omit<Entity, "id" | "day">,
>({
  baseUrl,
  ownerIdAppUser,
  ...kind
}: Kind<Entity, Owner, Output>) => {
  const { paginationKey, formatOutput = keepForm } = kind
  const addDay = (entity: Entity) => ({ ...entity, day: getDayText(String(entity[paginationKey])) })
  const format = (entity: Entity) => formatOutput(addDay(entity))
  return {
    ...getPaginatedHooks<Entity, Draft, Owner, Output>({
      ...kind,
      // The cached day can be that of another time zone.
      formatOutput: format,
      queries: getPaginatedEndpoints({ baseUrl, ownerIdAppUser, formatOutput: addDay }),
    }),
    /** Records that came with another answer, such as that of the tools tab: newest first. */
    readEntries: (entries: readonly Entity[] | null = []): Output[] =>
      [...(entries ?? [])]
        .sort(
          (one, other) =>
            Date.parse(String(other[paginationKey])) - Date.parse(String(one[paginationKey])),
        )
        .map(format),
  }
}

interface ChildRecord extends DatedRecord {
  childId: number
  day: string
}

type ChildKind<Entity extends ChildRecord, Output extends DatedRecord> = Omit<
  Kind<Entity, Kid, Output>,
  "ownerKey" | "minimumTimestampGenerator"
>

/** The same for records of a child, which go back to its birth. */
export const createChildRecords = <
  Entity extends ChildRecord,
  Output extends DatedRecord = Entity,
  Draft extends object = Omit<Entity, "id" | "day">,
>(
  kind: ChildKind<Entity, Output>,
) =>
  createRecords<Kid, Entity, Output, Draft>({
    ownerKey: "childId",
    minimumTimestampGenerator: child => localDate(child?.birthDay).valueOf(),
    ...kind,
  })
