/*
 * Draws a step that is answered by typing. The text stays here until the main button sends it as
 * both value and key; the cancel button sends the step's alternative answer instead and ignores
 * what was typed.
 */
import { useState } from "react"

import { Button } from "@/design/Button"
import { MultilineTextInput } from "@/design/inputs/MultilineTextInput"
import { Stack } from "@/design/Stack"

import { CancelButton } from "./CancelButton"
import { StepHeader } from "./StepHeader"
import type { InputStep, StepProps } from "./stepForm"

export const StepInput = ({ step, onAnswerPress }: StepProps<InputStep>) => {
  // Lives as long as the step is mounted, so a step mounted anew starts with an empty input.
  const [text, setText] = useState("")
  return (
    <Stack grow gap={16}>
      <StepHeader title={step.title} description={step.description} />
      <MultilineTextInput
        accessibilityLabel={step.title}
        placeholder={step.inputPlaceholder}
        value={text}
        onChangeText={setText}
      />
      <Stack marginTop="auto" paddingBottom={16} gap={8}>
        <Button
          size="lg"
          label={step.CTALabel}
          onPress={() => void onAnswerPress({ value: text, key: text })}
        />
        <CancelButton {...step} onAnswerPress={onAnswerPress} />
      </Stack>
    </Stack>
  )
}
