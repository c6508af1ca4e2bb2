import type { ComponentType } from "react"

import { StepChoice } from "./StepChoice"
import { StepCustom } from "./StepCustom"
import { StepInput } from "./StepInput"
import type { StepDefinition, StepProps } from "./stepForm"

/** The component of each type of step. */
export const subStepCollection = {
  choice: StepChoice,
  custom: StepCustom,
  input: StepInput,
} as Record<StepDefinition["type"], ComponentType<StepProps>>
