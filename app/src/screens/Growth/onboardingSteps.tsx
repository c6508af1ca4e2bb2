/*
 * Makes the onboarding steps for weight, height and cranial out of a single add-measure form. The
 * target stands after the spread props, so nothing passed in can replace it.
 */
import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { AddMeasureScreenUI } from "./AddMeasureScreenUI"
import type { DisplayedChart } from "./growthKinds"

const AddMeasure = createOnboardingStep<{ target: DisplayedChart }>(AddMeasureScreenUI)

interface StepProps {
  onNext: () => void
}

export const AddWeightStep = (props: StepProps) => <AddMeasure {...props} target="weight" />
export const AddHeightStep = (props: StepProps) => <AddMeasure {...props} target="height" />
export const AddCranialStep = (props: StepProps) => <AddMeasure {...props} target="cranial" />
