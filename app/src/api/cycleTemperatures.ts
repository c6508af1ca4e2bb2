import { type QueryClient, useQueryClient } from "@tanstack/react-query"

import type { CycleData } from "@/domain/cycle"
import { endOfCycle } from "@/domain/cycleDays"
import { getDayText } from "@/domain/dates"
import { useSelectAppUserId } from "@/store/slices/user"

import { useCycleDataList } from "./cycleData"
import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { createCycleRecords } from "./records/createCycleRecords"
import { createQueryKeys, getPaginatedEndpoints } from "./records/createRecords"
import { updateCached, updateMeasureCache } from "./records/measureLists"

/** A basal temperature; there is one a day at most. */
export interface BaseTemperatureMeasure {
  id: number
  appUserId: number
  /** "YYYY-MM-DD" */
  date: string
  /** In degrees Celsius, whatever the screens show. */
  temperature: number
}

export const BASE_TEMPERATURES_QUERY_KEYS = {
  ...createQueryKeys("baseTemperature", "baseTemperatureListAll"),
  /** Without an id, the start of the keys of all cycles. */
  LIST_CYCLE: (id?: CycleData["id"] | string) => [
    "baseTemperatureListCycle",
    ...(id === undefined ? [] : [id]),
  ],
}

export const baseTemperature = getPaginatedEndpoints<
  BaseTemperatureMeasure,
  Pick<BaseTemperatureMeasure, "date" | "temperature">
>({ baseUrl: "/apifo/base-temperature", ownerIdAppUser: true })

const temperatures = createCycleRecords({
  queryKeys: BASE_TEMPERATURES_QUERY_KEYS,
  queries: baseTemperature,
  paginationKey: "date",
})

export const {
  useCreate: useCreateBaseTemperature,
  useEdit: useUpdateBaseTemperature,
  useDelete: useDeleteBaseTemperature,
} = temperatures

/** The temperatures of one cycle, oldest first. */
export const useCycleBaseTemperature = (cycle: CycleData | undefined, isCurrent: boolean) => {
  const userId = useSelectAppUserId() ?? 0
  const start = cycle?.startDate
  const end = cycle?.nextCycleStartPrediction
  return useAuthenticatedQuery({
    queryKey: BASE_TEMPERATURES_QUERY_KEYS.LIST_CYCLE(cycle?.id ?? "none"),
    queryFn: () =>
      baseTemperature.list(userId, {
        start: start ?? "",
        end: isCurrent ? getDayText() : (end ?? ""),
        order: "ASC",
      }),
    select: ({ data }) => data,
    enabled: !!start && !!end,
  })
}

/**
 * Brings the lists of single cycles up to date with a saved measure: it stands in that of the cycle
 * which holds its day, and nowhere else. A deleted one is given by its id alone.
 */
export const updateCycleTemperatures = async (
  client: QueryClient,
  /** Newest first. */
  cycles: readonly CycleData[],
  saved: Pick<BaseTemperatureMeasure, "id"> | BaseTemperatureMeasure,
) => {
  const measure = "date" in saved ? saved : undefined
  const holder = cycles.find(
    (cycle, index) =>
      !!measure &&
      cycle.startDate <= measure.date &&
      measure.date <= endOfCycle(cycle, index === 0),
  )
  const lists = client.getQueryCache().findAll({
    queryKey: BASE_TEMPERATURES_QUERY_KEYS.LIST_CYCLE(),
  })
  await Promise.all(
    lists.map(({ queryKey }) => {
      const newMeasure = queryKey[1] === holder?.id ? measure : undefined
      const change = { newMeasure, deletedMeasureId: saved.id }
      return updateCached(client, queryKey, updateMeasureCache<BaseTemperatureMeasure>(change))
    }),
  )
}

/** After a save or a deletion the charts are right without asking the service again. */
export const useUpdateCycleTemperatures = () => {
  const client = useQueryClient()
  const { data: cycles } = useCycleDataList()
  return (saved: Parameters<typeof updateCycleTemperatures>[2]) =>
    updateCycleTemperatures(client, cycles, saved)
}
