/*
 * Decides which card stands for the cycle: a failure, a loader, an empty card, the question about
 * an unentered period, or the full card. The checks run in that order and the first that holds
 * wins, so each may rely on those before it.
 */
import { useCheckIfPregnant } from "@/api/content/categories"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Loaded } from "@/design/Loaded"
import { Loader } from "@/design/Loader"

import { FamilyCardUI } from "../../shared/FamilyCardUI"
import {
  useFailedCycleReading,
  useIsLastEventClosedPregnancy,
  useIsOnboarded,
  useShowCycleStaleStateQuestion,
} from "../cycleState"
import { EmptyFertilityCard, type SeeMore } from "./EmptyFertilityCard"
import { FertilityCard } from "./FertilityCard"

interface MainFertilityCardProps extends SeeMore {
  /** Of the circle's track. */
  circleColor?: string
}

/** The card of the user's cycle, in the state in which it is. */
export const MainFertilityCard = ({ circleColor, ...seeMore }: MainFertilityCardProps) => {
  const { isLoading } = useCyclePreferences()
  const isOnboarded = useIsOnboarded()
  const cycles = useCycleDataList()
  // The newest cycle, or undefined for an empty list, which the hooks below accept.
  const lastCycle = cycles.data.at(0)
  const isPregnant = useCheckIfPregnant()
  const failed = useFailedCycleReading()
  const isPostPregnancy = useIsLastEventClosedPregnancy(lastCycle?.startDate)
  const isStaleQuestionShown = useShowCycleStaleStateQuestion(lastCycle)

  if (failed)
    return (
      <FamilyCardUI>
        <Loaded reading={failed} />
      </FamilyCardUI>
    )
  if (isLoading || cycles.isLoading)
    return (
      <FamilyCardUI justify="center">
        <Loader size="lg" />
      </FamilyCardUI>
    )
  // A pregnancy that has ended passes even without preferences or a cycle, as FertilityCard then
  // shows an example. Past this point any other state has both.
  if (!isPostPregnancy && !(isOnboarded && lastCycle))
    return (
      <EmptyFertilityCard
        {...seeMore}
        variant={isOnboarded ? "noData" : "unOnboarded"}
        disabled={isPregnant}
      />
    )
  // Can't hold after a pregnancy, as both hooks compare the one state of the same start date.
  if (isStaleQuestionShown) return <EmptyFertilityCard variant="stale" disabled={isPregnant} />
  return (
    <FertilityCard
      lastCycle={lastCycle}
      placeholder={isPregnant}
      postPregnancy={isPostPregnancy}
      circleColor={circleColor}
    />
  )
}
