import { useEffect } from "react"

import { useCycleDataList } from "@/api/cycleData"
import { useCycleSymptomList } from "@/api/cycleSymptoms"
import { getDayFromMonth } from "@/domain/calendarDays"
import { useAppSelector } from "@/store/hooks"

/** The cycles and symptoms, as far back as the month that the calendar shows. */
export const usePaginatedCycleCalendar = (month: string) => {
  const cycles = useCycleDataList()
  const symptoms = useCycleSymptomList(useAppSelector(state => state.user.data))

  // biome-ignore lint/correctness/useExhaustiveDependencies: the lists go on by themselves
  useEffect(() => {
    const start = Date.parse(getDayFromMonth(month))
    cycles.handleDisplayEarlier(start)
    symptoms.handleDisplayEarlier(start)
  }, [month])

  return {
    cycles: cycles.data,
    symptoms: symptoms.data,
    isLoading: cycles.isLoading || symptoms.isLoading,
    isLoadingMoreCycles: cycles.isFetchingNextPage,
  }
}
