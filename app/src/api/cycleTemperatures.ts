import type { CycleData } from "@/domain/cycle"
import { getDayText } from "@/domain/dates"
import { useSelectAppUserId } from "@/store/slices/user"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { createCycleRecords } from "./records/createCycleRecords"
import { createQueryKeys } from "./records/createRecords"
import { getPaginatedEndpoints } from "./records/datedRecords"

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
