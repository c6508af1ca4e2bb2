/*
 * Starts the set-up for the origin in the route's parameters, which decides the questions as well
 * as the page that follows.
 */
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertilityOnboardingRunner } from "./FertilityOnboardingRunner"
import { AFTER_SETUP } from "./StepCalendar"

const FertilityOnboardingScreen = () => {
  const { origin } = useScreenParams(JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN)
  // Whatever isn't "signup", a missing origin included, counts as "default", so `AFTER_SETUP` has
  // an entry for it.
  const known = origin === "signup" ? origin : "default"
  return (
    <FertilityOnboardingRunner origin={known} onCancel={goBack} onFinish={AFTER_SETUP[known]} />
  )
}

export default FertilityOnboardingScreen
