import { Button } from "@/design/Button"

import type { InputStep, StepActions } from "./stepForm"

type CancelButtonProps = Pick<StepActions, "onAnswerPress"> &
  Pick<InputStep, "cancelLabel" | "cancelValue">

/** A button for the alternative answer, if the step has one. */
export const CancelButton = ({ cancelLabel, cancelValue, onAnswerPress }: CancelButtonProps) =>
  cancelLabel && cancelValue ? (
    <Button
      size="lg"
      variant="ghost"
      testID="cancelAnswer"
      label={cancelLabel}
      onPress={() => void onAnswerPress(cancelValue)}
    />
  ) : null
