/*
 * Makes the same add form into a step of the onboarding.
 */
import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { AddDiaperScreenUI } from "./AddDiaperScreenUI"

export const AddDiaperScreenOnboarding = createOnboardingStep(AddDiaperScreenUI)
