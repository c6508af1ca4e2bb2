import { resetTo } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, ONBOARDING_STACK, TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useOnboardingActions } from "../Forms/formHandlers"
import { LifecycleFormScreen } from "../Forms/LifecycleFormScreen"

/** The next start of the app goes on where the onboarding was left. */
const putOff = () =>
  resetTo(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen: TAB_NAMES.HOME, params: {} })

/** A questionnaire of the onboarding. If it fails, the user can postpone all of them. */
const OnboardingFormRunner = () => {
  const { slug = "" } = useScreenParams(ONBOARDING_STACK.ONBOARDING_FORM_RUNNER)
  const { handleActions } = useOnboardingActions()
  return <LifecycleFormScreen slug={slug} handleActions={handleActions} onLeave={putOff} />
}

export default OnboardingFormRunner
