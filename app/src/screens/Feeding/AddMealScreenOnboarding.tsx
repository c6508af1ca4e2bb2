/*
 * Makes an onboarding step from the UI of the normal screen.
 */
import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { AddMealScreenUI } from "./AddMealScreenUI"

export const AddMealScreenOnboarding = createOnboardingStep(AddMealScreenUI)
