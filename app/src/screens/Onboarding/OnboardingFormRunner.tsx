import { ONBOARDING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useOnboardingActions } from "../Forms/formHandlers"
import { LifecycleFormScreen } from "../Forms/LifecycleFormScreen"
import { useCloseEndOnboarding } from "./useCloseEndOnboarding"

/** A questionnaire of the onboarding. If it fails, the user can postpone all of them. */
const OnboardingFormRunner = () => {
  const { slug = "" } = useScreenParams(ONBOARDING_STACK.ONBOARDING_FORM_RUNNER)
  const { handleActions } = useOnboardingActions()
  const { redirection } = useCloseEndOnboarding("onboarding-v3")
  return <LifecycleFormScreen slug={slug} handleActions={handleActions} onLeave={redirection} />
}

export default OnboardingFormRunner
