import { type MutationMeta, useQueryClient } from "@tanstack/react-query"

import { useMutationCall } from "../http/authenticatedQuery"
import type { ApiResponse } from "../http/http"
import { httpDelete, httpGet, httpPost, httpPut } from "../http/mainClient"
import { path } from "../http/paths"
import {
  type Bound,
  createListWriters,
  type DatedKind,
  getBetweenKey,
  type ListWindow,
  type PaginatedEndpoints,
} from "./datedKind"
import { createFocusThrottle, createPageFormatter, useDatedList } from "./datedList"
import { type DatedPages, type DatedRecord, type RecordId, resetPages } from "./datedPages"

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
        mutationFn: (entity: Partial<Draft> & { id: RecordId }) => queries.update(entity),
        onSuccess: ({ data }) => {
          kind.onUpdateEntitySuccess?.(data)
          return putIntoLists(client, data)
        },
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
        return data.map(entity => kind.formatOutput?.(entity) ?? (entity as unknown as Output))
      },
    },

    addEntityToCache,
    deleteEntityFromCache,
    /** A list of the given records alone; what was cached is left out. */
    resetCache: (_previous: DatedPages<Entity> | undefined, entities: Entity[]) =>
      resetPages(kind.paginationKey, entities),
  }
}
