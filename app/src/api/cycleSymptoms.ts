import { useMemo } from "react"

import { useAppSelector } from "@/store/hooks"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { createCycleRecords } from "./records/createCycleRecords"
import { createQueryKeys, getPaginatedEndpoints } from "./records/createRecords"

const HOUR = 3_600_000
const PAGE_DURATION = 31 * 24 * HOUR

/** What the user noted on a day: an item of the vocabulary, or a text of their own. */
export interface CycleSymptomEntry {
  id: number
  appUserId: number
  /** "YYYY-MM-DD" */
  date: string
  symptom: string
}

export const CYCLE_SYMPTOMS_QUERY_KEYS = {
  ...createQueryKeys("cycleSymptom", "cycleSymptomListAll"),
  LIST_DAY: (day: string) => ["cycleSymptomListDay", day],
}

export const cycleSymptoms = getPaginatedEndpoints<
  CycleSymptomEntry,
  Pick<CycleSymptomEntry, "date" | "symptom">
>({ baseUrl: "/apifo/cycle-symptoms", ownerIdAppUser: true })

const symptoms = createCycleRecords({
  queryKeys: CYCLE_SYMPTOMS_QUERY_KEYS,
  queries: cycleSymptoms,
  paginationKey: "date",
  listPageDuration: PAGE_DURATION,
  paginationPrecision: HOUR,
})

export const {
  useEntityList: useCycleSymptomList,
  useCreate: useAddCycleSymptom,
  useDelete: useDeleteCycleSymptom,
} = symptoms

/** The symptoms of one day: from the list when it reaches back so far, else asked for. */
export const useCycleSymptomListDay = (day: string) => {
  const user = useAppSelector(state => state.user.data)
  const list = useCycleSymptomList(user)
  // The service keeps a day as its midnight in UTC: the day on which a window starts is cut off.
  const isLoaded = list.pageParams.length > 0 && Date.parse(day) >= list.pageParams.at(-1)!.start
  const single = useAuthenticatedQuery({
    queryKey: CYCLE_SYMPTOMS_QUERY_KEYS.LIST_DAY(day),
    queryFn: () => cycleSymptoms.list(user.id ?? 0, { start: day, end: day }),
    select: answer => answer.data,
    enabled: !isLoaded,
    staleTime: 0,
    gcTime: 0,
  })
  const { isLoading, isFetching, isError, isLoadingError, failureReason, refetch } = isLoaded
    ? list
    : single
  const found = isLoaded ? list.data : single.data
  const data = useMemo(() => found?.filter(({ date }) => date === day), [found, day])
  return { data, isLoading, isFetching, isError, isLoadingError, failureReason, refetch }
}
