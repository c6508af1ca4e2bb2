import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Loader } from "@/design/Loader"
import { RetryButton } from "@/design/RetryButton"
import { Text } from "@/design/Text"

import { FamilyCardUI } from "../../shared/FamilyCardUI"
import {
  useCycleRetry,
  useIsLastEventClosedPregnancy,
  useShowCycleStaleStateQuestion,
} from "../cycleState"
import { EmptyFertilityCard, type SeeMore } from "./EmptyFertilityCard"
import { FertilityCard } from "./FertilityCard"

const Failure = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation()
  return (
    <FamilyCardUI align="center" justify="center">
      <Text align="center">{t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR")}</Text>
      <RetryButton variant="accent" onRetry={onRetry} />
    </FamilyCardUI>
  )
}

interface MainFertilityCardProps extends SeeMore {
  /** Of the circle's track. */
  circleColor?: string
}

/** The card of the user's cycle, in the state in which it is. */
export const MainFertilityCard = ({ circleColor, ...seeMore }: MainFertilityCardProps) => {
  const preferences = useCyclePreferences()
  const cycles = useCycleDataList()
  const lastCycle = cycles.data.at(0)
  const isPregnant = useCheckIfPregnant()
  const retry = useCycleRetry()
  const isPostPregnancy = useIsLastEventClosedPregnancy(lastCycle?.startDate)
  const isStaleQuestionShown = useShowCycleStaleStateQuestion(lastCycle)

  if (retry) return <Failure onRetry={retry} />
  if (preferences.isLoading || cycles.isLoading)
    return (
      <FamilyCardUI justify="center">
        <Loader size="lg" />
      </FamilyCardUI>
    )
  if (!isPostPregnancy && !(preferences.data && lastCycle))
    return (
      <EmptyFertilityCard
        {...seeMore}
        variant={preferences.data ? "noData" : "unOnboarded"}
        disabled={isPregnant}
      />
    )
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
