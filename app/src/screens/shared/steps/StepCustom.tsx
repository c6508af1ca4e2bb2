/*
 * Draws a step's heading and leaves the answer to the step's own component, which gets the form's
 * actions but not the step.
 */
import { Stack } from "@/design/Stack"

import { StepHeader } from "./StepHeader"
import type { CustomStep, StepProps } from "./stepForm"

export const StepCustom = ({ step, ...actions }: StepProps<CustomStep>) => (
  <Stack grow gap={24}>
    <StepHeader title={step.title} description={step.description} />
    <step.component {...actions} />
  </Stack>
)
