import { useCheckIfPregnant } from "@/api/content/categories"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { getReadState, joinReadings } from "@/design/Loaded"
import type { CycleData } from "@/domain/cycle"
import { isStale } from "@/domain/cycleDays"
import { useHasAnsweredNewCycleSinceStaleRecently } from "@/store/slices/newCycleSinceStaleAnswer"
import {
  useIsUserMale,
  useSelectCurrentPregnancy,
  useSelectPassedRelevantPregnancies,
} from "@/store/slices/user"

/**
 * In weeks of amenorrhea: until then the card of the cycle is shown beside that of the pregnancy.
 */
const LAST_WEEK_BESIDE_PREGNANCY = 15

/** Whether the user has set the tracking up. */
export const useIsOnboarded = () => !!useCyclePreferences().data

export const useIsCycleStale = (cycle?: CycleData) => {
  const isPregnant = useCheckIfPregnant()
  return !!cycle && !isPregnant && isStale(cycle)
}

/** Whether to ask for a period that was never entered. */
export const useShowCycleStaleStateQuestion = (cycle?: CycleData) => {
  const hasAnswered = useHasAnsweredNewCycleSinceStaleRecently()
  const isCycleStale = useIsCycleStale(cycle)
  return isCycleStale && !hasAnswered
}

/** Whether a pregnancy has ended since the newest cycle, which began on `date`, if there is one. */
export const useIsLastEventClosedPregnancy = (date?: string) => {
  const isPregnant = useCheckIfPregnant()
  const ends = useSelectPassedRelevantPregnancies().flatMap(({ endDate }) => endDate ?? [])
  const latestEnd = ends.sort().at(-1)
  return !isPregnant && !!latestEnd && (!date || date < latestEnd)
}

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
