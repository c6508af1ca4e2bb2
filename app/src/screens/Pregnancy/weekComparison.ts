import { logSwitchPregnancyWeekComparison } from "@/analytics/contentEvents"
import { isNumber } from "@/domain/text"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import {
  COMPARISON,
  type Comparison,
  pregnancyWeekComparisonActions,
} from "@/store/slices/pregnancyWeekComparison"

/** Before this week no animal is small enough. */
const FIRST_ANIMAL_WEEK = 5

export const canTogglePregnancyWeekComparison = (week?: number) =>
  isNumber(week) && week >= FIRST_ANIMAL_WEEK

interface Choice {
  amenorrheaWeeks?: number
  comparison: Comparison
}

export const getPregnancyWeekComparisonToDisplay = ({ amenorrheaWeeks, comparison }: Choice) =>
  canTogglePregnancyWeekComparison(amenorrheaWeeks) ? comparison : COMPARISON.FRUIT

/** The user's choice of comparison, which applies to the whole app. */
export const usePregnancyWeekComparison = () => {
  const dispatch = useAppDispatch()
  const comparison = useAppSelector(state => state.pregnancyWeekComparison.comparison)
  const toggle = () => {
    void logSwitchPregnancyWeekComparison({
      originComparison: comparison,
      currentComparison: comparison === COMPARISON.FRUIT ? COMPARISON.ANIMAL : COMPARISON.FRUIT,
    })
    dispatch(pregnancyWeekComparisonActions.toggle())
  }
  return { comparison, toggle }
}

interface Sizes<Picture> {
  sizeDescription?: string | null
  animalSizeDescription?: string
  fruit: Picture
  animal: Picture
}

/** The text and picture of a week, by the user's choice of comparison. */
export const getSizeComparison = <Picture>(week: Sizes<Picture>, comparison: Comparison) =>
  comparison === COMPARISON.FRUIT
    ? { description: week.sizeDescription, picture: week.fruit }
    : { description: week.animalSizeDescription, picture: week.animal }
