/*
 * Chooses between the fertility questions and the editors' screens. `useNextStep` reads its data
 * while rendering and returns a function that navigates, so a press acts on what the last render
 * knew.
 */
import { useCheckIfPregnant } from "@/api/content/categories"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { getBirthInformation } from "@/domain/dates"
import { navigate, replace } from "@/navigation/navigate"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useIsUserMale, useSelectCurrentChildren } from "@/store/slices/user"

import { handleRemoteFormNavigation, openStep } from "./routes"
import { useRemoteOnboardingScenarios } from "./useRemoteOnboardingScenarios"

/**
 * A child whose `years` is 1 still counts as young; at 2 it no longer does.
 */
const YOUNG_YEARS = 2

/** Whether to ask about the wish for a child. */
const useIsFertilityQuestionDue = () => {
  const isMale = useIsUserMale()
  const isPregnant = useCheckIfPregnant()
  const preferences = useCyclePreferences().data
  const hasYoungChild = useSelectCurrentChildren().some(
    ({ birthDay }) => getBirthInformation(birthDay).years < YOUNG_YEARS,
  )
  // All four must hold, so one young child among several is enough to skip the question.
  return !isMale && !isPregnant && !preferences && !hasYoungChild
}

/** Opens the step after the family and the notifications. */
export const useNextStep = ({ shouldReplace = false } = {}) => {
  const isFertilityQuestionDue = useIsFertilityQuestionDue()
  // Undefined until loaded; `handleRemoteFormNavigation` then takes it as an empty list and opens
  // the closing animation.
  const workflow = useRemoteOnboardingScenarios().data
  return () => {
    if (isFertilityQuestionDue)
      openStep(ONBOARDING_STACK.FERTILITY_FORM, undefined, shouldReplace ? replace : navigate)
    else handleRemoteFormNavigation({ workflow, shouldReplace })
  }
}
