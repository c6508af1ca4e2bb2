import { type QueryKey, useQueryClient } from "@tanstack/react-query"
import { useMemo } from "react"

import { getDayText } from "@/domain/dates"

import { TOLD_BY_SCREEN, useAuthenticatedQuery } from "../http/authenticatedQuery"
import type { PaginatedQueryKeys } from "./createRecords"
import { getPaginatedEndpoints, getPaginatedHooks } from "./createRecords"
import type { DatedRecord } from "./datedPages"

const HOUR = 3_600_000
const MONTH = 31 * 24 * HOUR

export interface DayRecord extends DatedRecord {
  /** "YYYY-MM-DD" */
  date: string
}

interface DayKind<Entity> {
  queryKeys: PaginatedQueryKeys & { LIST_DAY: string }
  baseUrl: string
  ownerKey: keyof Entity
  textField?: keyof Entity & string
  /** The service finds the owner from the signed-in user. */
  ownerIdAppUser?: boolean
  /** The first day, "YYYY-MM-DD", that can hold records. */
  firstDay: string
  /** The key of another query whose answer depends on these records. */
  summaryKey?: QueryKey
}

/**
 * The records of whole days: read as a list, month by month into the past, or for one day alone
 * when the list doesn't reach back to it.
 */
export const createDayRecords = <
  Owner extends { id?: number },
  Entity extends DayRecord,
  Draft extends object,
>({
  queryKeys,
  baseUrl,
  ownerKey,
  textField,
  ownerIdAppUser,
  firstDay,
  summaryKey,
}: DayKind<Entity>) => {
  const queries = getPaginatedEndpoints<Entity, Draft>({ baseUrl, ownerIdAppUser })
  const hooks = getPaginatedHooks<Entity, Draft, Owner>({
    queryKeys,
    queries,
    ownerKey,
    textField,
    paginationKey: "date",
    minimumTimestampGenerator: () => Date.parse(firstDay),
    listPageDuration: MONTH,
    paginationPrecision: HOUR,
  })

  return {
    useList: hooks.useEntityList,

    useDay: (owner: Owner | undefined, day: string) => {
      const list = hooks.useEntityList(owner)
      // How far back the list reaches, or will reach with its first answer.
      const reach = list.pageParams.at(-1)?.start ?? Date.now() - MONTH
      const isInList = Date.parse(day) >= reach && day <= getDayText()
      const single = useAuthenticatedQuery({
        queryKey: [queryKeys.LIST_DAY, ...(ownerIdAppUser ? [] : [owner?.id]), day],
        queryFn: () => queries.list(owner?.id ?? 0, { start: day, end: day }),
        select: answer => answer.data,
        enabled: !isInList && !!owner?.id,
        staleTime: 0,
        gcTime: 0,
      })
      const reading = isInList ? list : single
      const { isLoading, isLoadingError, isFetching, failureReason, refetch } = reading
      const found = reading.isSuccess ? reading.data : undefined
      const data = useMemo(() => found?.filter(({ date }) => date === day), [found, day])
      return { data, isLoading, isLoadingError, isFetching, failureReason, refetch }
    },

    /** After a write, successful or not, the days that were read alone are read again. */
    useWrites: () => {
      const client = useQueryClient()
      const options = {
        meta: TOLD_BY_SCREEN,
        onSettled: () => {
          void client.invalidateQueries({ queryKey: [queryKeys.LIST_DAY] })
          if (summaryKey) void client.invalidateQueries({ queryKey: summaryKey })
        },
      }
      const { mutateAsync: create } = hooks.useCreateEntity(options)
      const { mutateAsync: edit } = hooks.useEditEntity(options)
      const { mutateAsync: remove } = hooks.useDeleteEntity(options)
      return { create, edit, remove }
    },
  }
}
