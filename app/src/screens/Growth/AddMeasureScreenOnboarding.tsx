/*
 * Wraps the same form as an onboarding step, where target names the kind of measure.
 */
import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { AddMeasureScreenUI } from "./AddMeasureScreenUI"
import type { DisplayedChart } from "./growthKinds"

export const AddMeasureScreenOnboarding = createOnboardingStep<{ target: DisplayedChart }>(
  AddMeasureScreenUI,
)
