import type { CycleData } from "@/domain/cycle"
import { getDayText } from "@/domain/dates"
import type { AppUser } from "@/domain/user"
import { useSelectAppUserId } from "@/store/slices/user"

import { FERTILITY_EVENTS_THRESHOLD_TIMESTAMP } from "./cycleData"
import { TOLD_BY_SCREEN, useAuthenticatedQuery } from "./http/authenticatedQuery"
import { getPaginatedEndpoints, getPaginatedHooks } from "./records/datedRecords"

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
  LIST: ["baseTemperatureListAll"],
  /** Without an id, the start of the keys of all cycles. */
  LIST_CYCLE: (id?: CycleData["id"] | string) => [
    "baseTemperatureListCycle",
    ...(id === undefined ? [] : [id]),
  ],
  CREATE: ["baseTemperatureCreate"],
  UPDATE: ["baseTemperatureUpdate"],
  DELETE: ["baseTemperatureDelete"],
}

export const baseTemperature = getPaginatedEndpoints<
  BaseTemperatureMeasure,
  Pick<BaseTemperatureMeasure, "date" | "temperature">
>({ baseUrl: "/apifo/base-temperature", ownerIdAppUser: true })

const temperatures = getPaginatedHooks({
  queryKeys: BASE_TEMPERATURES_QUERY_KEYS,
  queries: baseTemperature,
  minimumTimestampGenerator: (_user?: AppUser) => FERTILITY_EVENTS_THRESHOLD_TIMESTAMP,
  ownerKey: "appUserId",
  paginationKey: "date",
})

export const useCreateBaseTemperature = () => temperatures.useCreateEntity({ meta: TOLD_BY_SCREEN })
export const useUpdateBaseTemperature = () => temperatures.useEditEntity({ meta: TOLD_BY_SCREEN })
export const useDeleteBaseTemperature = () => temperatures.useDeleteEntity({ meta: TOLD_BY_SCREEN })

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
