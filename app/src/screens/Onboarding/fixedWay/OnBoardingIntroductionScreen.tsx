/*
 * Shows the first onboarding screen and starts loading two remote scenarios, so that later steps
 * needn't wait for them.
 */
import { ONBOARDING_STACK } from "@/navigation/routes"

import { useNotificationPermissionScenario } from "../../shared/notificationScenario"
import { OnboardingIntroductionScreenUI } from "../OnboardingIntroductionScreenUI"
import { openStep } from "./routes"
import { useRemoteOnboardingScenarios } from "./useRemoteOnboardingScenarios"
import { useResumableStep } from "./useResumableStep"

const OnBoardingIntroductionScreen = () => {
  // Loaded here for later screens.
  useRemoteOnboardingScenarios()
  // The result is ignored here; the family overview and the notification screen call the same
  // hook.
  useNotificationPermissionScenario()
  useResumableStep()
  return (
    <OnboardingIntroductionScreenUI onNext={() => openStep(ONBOARDING_STACK.INTRO_FORM_SCREEN1)} />
  )
}

export default OnBoardingIntroductionScreen
