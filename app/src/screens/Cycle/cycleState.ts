import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { getReadState, joinReadings } from "@/design/Loaded"
import type { CycleData } from "@/domain/cycle"
import { getCycleState } from "@/domain/cycleOutlook"
import { useHasAnsweredNewCycleSinceStaleRecently } from "@/store/slices/newCycleSinceStaleAnswer"
import {
  useIsUserMale,
  useSelectAllPregnancies,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

/**
 * In weeks of amenorrhea: until then the card of the cycle is shown beside that of the pregnancy.
 */
const LAST_WEEK_BESIDE_PREGNANCY = 15

/** Whether the user has set the tracking up. */
export const useIsOnboarded = () => !!useCyclePreferences().data

const useCycleState = (startDate?: string) =>
  getCycleState(startDate, useSelectAllPregnancies(), useRefreshEveryDay())

/** Whether to ask for a period that was never entered. */
export const useShowCycleStaleStateQuestion = (cycle?: CycleData) => {
  const hasAnswered = useHasAnsweredNewCycleSinceStaleRecently()
  return useCycleState(cycle?.startDate) === "stale" && !hasAnswered
}

/** Whether a pregnancy has ended since the newest cycle, which began on `date`, if there is one. */
export const useIsLastEventClosedPregnancy = (date?: string) =>
  useCycleState(date) === "afterPregnancy"

/** Whether the home and the tools show how the cycle stands. */
export const useMainFertilityCardVisible = () => {
  const isMale = useIsUserMale()
  const { active, amenorrheaWeeks = 0 } = useSelectCurrentPregnancy()
  const { data: preferences, isLoading } = useCyclePreferences()
  const isEarly = amenorrheaWeeks <= LAST_WEEK_BESIDE_PREGNANCY
  const { data: cycles } = useCycleDataList({ enabled: isEarly && amenorrheaWeeks > 0 })
  if (isMale || isLoading || !preferences) return false
  return !active || (isEarly && cycles.length > 0)
}

/** The query of a cycle that couldn't be loaded, for `Loaded`; undefined otherwise. */
export const useFailedCycleReading = () => {
  const reading = joinReadings(useCyclePreferences(), useCycleDataList())
  const state = getReadState(reading)
  return state === "read" || state === "loading" ? undefined : reading
}
