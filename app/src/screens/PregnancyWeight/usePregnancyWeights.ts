/*
 * Chooses between two sources, the current pregnancy's weights and the previous one's, and returns
 * them in one shape. Without a known start, today's date takes its place.
 */
import {
  type UserWeightMeasure,
  useGetUserWeightList,
  useGetUserWeightPreviousPregnancyList,
} from "@/api/userWeights"
import { getDayText } from "@/domain/dates"
import { isPregnancy } from "@/domain/user"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

/**
 * One shared array keeps its identity between renders; a new one each time would make every
 * useMemo that depends on weights run again.
 */
const NO_WEIGHTS: UserWeightMeasure[] = []

/** The weights of the current pregnancy or, without one, of the last. */
export const usePregnancyWeights = () => {
  const pregnancy = useSelectCurrentPregnancy()
  const isCurrent = isPregnancy(pregnancy)
  // Hooks can't be called conditionally, so both are called and enabled selects the one that
  // loads.
  const current = useGetUserWeightList({ enabled: isCurrent })
  const previous = useGetUserWeightPreviousPregnancyList({ enabled: !isCurrent })
  const weights = isCurrent ? current.data : previous.data?.weights
  const start = isCurrent ? pregnancy.start : previous.data?.pregnancy?.start
  return {
    isCurrent,
    reading: isCurrent ? current : previous,
    /** Oldest first. */
    weights: weights ?? NO_WEIGHTS,
    pregnancyStart: start ?? getDayText(),
  }
}
