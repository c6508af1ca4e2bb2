/*
 * Looks up the component for the screen named in the route params and gives it callbacks for going
 * on or ending early. Both callbacks go through the same run, so isLoading covers either. The form
 * runner is prefetched meanwhile, as a questionnaire may follow.
 */
import { useEffect } from "react"

import { ONBOARDING_STACK } from "@/navigation/routes"
import { prefetchScreens } from "@/navigation/screenRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"
import type { FormAction } from "@/store/slices/formRunner"

import type { FormType } from "../Forms/useLifecycleFormActions"
import { useNextActions } from "../Forms/useNextActions"
import { END_ONBOARDING_ACTIONS } from "./customScreen"
import { customScreens } from "./customScreens"
import { SkippedScreen } from "./SkippedScreen"

export interface CustomScreenParams {
  screen: string
  nextActions: FormAction[]
  formType: FormType
  redirected: boolean
}

/**
 * One shared array, so the default keeps its identity between renders and effects that depend on
 * nextActions don't run again.
 */
const NO_ACTIONS: FormAction[] = []

/** Shows the screen that a questionnaire has named, then carries out the next actions. */
const OnboardingCustomScreen = () => {
  const {
    screen = "",
    nextActions = NO_ACTIONS,
    formType,
    redirected = false,
  } = useScreenParams(ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN)
  const { run, isLoading } = useNextActions(formType)
  useEffect(() => prefetchScreens([ONBOARDING_STACK.ONBOARDING_FORM_RUNNER], 0), [])
  // An unknown or absent name isn't an error: SkippedScreen calls onNext on mount, which runs the
  // next actions.
  const Screen = customScreens[screen] ?? SkippedScreen
  return (
    <Screen
      onNext={() => run(nextActions)}
      isLoading={isLoading}
      onFinishOnboarding={() => run(END_ONBOARDING_ACTIONS)}
      nextActions={nextActions}
      redirected={redirected}
    />
  )
}

export default OnboardingCustomScreen
