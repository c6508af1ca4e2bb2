import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertilityOnboardingRunner } from "./FertilityOnboardingRunner"
import { AFTER_SETUP } from "./StepCalendar"
import type { SetupOrigin } from "./setupSteps"

const FertilityOnboardingScreen = () => {
  const { origin } = useScreenParams<{ origin: SetupOrigin }>()
  const known = origin === "signup" ? origin : "default"
  return (
    <FertilityOnboardingRunner origin={known} onCancel={goBack} onFinish={AFTER_SETUP[known]} />
  )
}

export default FertilityOnboardingScreen
