import { useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"

import type { CycleData } from "@/domain/cycle"
import { useAppSelector } from "@/store/hooks"

import { CYCLE_PREFERENCES_QUERY_KEYS } from "./cyclePreferences"
import { TOLD_BY_SCREEN, useMutationCall } from "./http/authenticatedQuery"
import { httpPut } from "./http/mainClient"
import { createCycleRecords } from "./records/createCycleRecords"
import { createQueryKeys, getPaginatedEndpoints } from "./records/createRecords"
import type { DatedPages } from "./records/datedPages"

const PAGE_DURATION = 90 * 86_400_000

export const CYCLE_DATA_QUERY_KEYS = {
  ...createQueryKeys("cycleData", "cycleDataListAll"),
  MULTI_UPDATE: ["cycleDataMultiUpdate"],
}

/** What the user enters; the service adds the lengths and predictions. */
export type CycleDraft = Pick<CycleData, "startDate" | "menstruationDurationInDay">

export interface CycleReplacement {
  newCycles: CycleDraft[]
  /** The ids of the stored cycles that the new ones replace. */
  oldCycles: string[]
}

export const cycleData = getPaginatedEndpoints<CycleData, CycleDraft>({
  baseUrl: "/apifo/cycle-data",
  ownerIdAppUser: true,
})

const setUpdateCycleData = (data: CycleReplacement) =>
  httpPut<{ result: CycleData[]; created: boolean }>({
    url: "/apifo/cycle-data/set",
    params: { data },
  })

const cycles = createCycleRecords({
  queryKeys: CYCLE_DATA_QUERY_KEYS,
  queries: cycleData,
  paginationKey: "startDate",
  listPageDuration: PAGE_DURATION,
})

export const {
  useCreate: useCreateCycleData,
  useEdit: useUpdateCycleData,
  useDelete: useDeleteCycleData,
} = cycles

/** The user's cycles, newest first; reads older ones until there are `minCount`. */
export const useCycleDataList = ({ minCount = 0, enabled = true } = {}) => {
  const list = cycles.useEntityList(
    useAppSelector(state => state.user.data),
    enabled,
  )
  const { data, hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = list
  // Runs after every render: a page can arrive before a render has shown it as loading.
  useEffect(() => {
    if (data.length < minCount && hasNextPage && !isFetching && !isFetchNextPageError)
      void fetchNextPage({ cancelRefetch: false })
  })
  return list
}

/** Replaces stored cycles; the answer holds the whole list with new predictions. */
export const useSetCycleDataList = () => {
  const client = useQueryClient()
  const userId = useAppSelector(state => state.user.data.id)
  const queryKey = [...CYCLE_DATA_QUERY_KEYS.LIST, userId]
  return useMutationCall({
    mutationKey: CYCLE_DATA_QUERY_KEYS.MULTI_UPDATE,
    mutationFn: setUpdateCycleData,
    meta: TOLD_BY_SCREEN,
    // The service can have replaced them, and only its answer was lost: their ids are others then.
    onError: () => void client.invalidateQueries({ queryKey }),
    onSuccess: async ({ data }) => {
      // An older answer that is still under way would undo the change.
      await client.cancelQueries({ queryKey })
      const list = client.getQueryData<DatedPages<CycleData>>(queryKey)
      if (list) client.setQueryData(queryKey, cycles.resetCache(list, data.result))
      else void client.invalidateQueries({ queryKey })
      void client.invalidateQueries({ queryKey: CYCLE_PREFERENCES_QUERY_KEYS.GET() })
    },
  })
}
