/*
 * Reuses the same sleep form as a step of the onboarding.
 */
import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { AddSleepScreenUI } from "./AddSleepScreenUI"

export const AddSleepScreenOnboarding = createOnboardingStep(AddSleepScreenUI)
