/*
 * Draws a step that is answered by tapping one of several cards. A tap passes the whole choice,
 * text and key, to onAnswerPress; the cancel button does the same with its own answer, so the form
 * handles both alike.
 */
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { CancelButton } from "./CancelButton"
import { StepHeader } from "./StepHeader"
import type { ChoiceStep, StepActions, StepProps } from "./stepForm"

/**
 * With flexGrow 0 the list takes no more height than its cards need.
 */
export const Choices = ({
  choices,
  onAnswerPress,
}: Pick<ChoiceStep, "choices"> & Pick<StepActions, "onAnswerPress">) => (
  <Stack.Scroll gap={16} showsVerticalScrollIndicator={false} style={{ flexGrow: 0 }}>
    {choices.map((choice, index) => (
      <Card
        key={choice.key}
        color="primary"
        radius="md"
        paddingVertical={16}
        paddingHorizontal={24}
        align="center"
        testID={`possibleAnswer${index}`}
        onPress={() => void onAnswerPress(choice)}
      >
        <Text font="bodyMdBold" align="center">
          {choice.value}
        </Text>
      </Card>
    ))}
  </Stack.Scroll>
)

/**
 * The automatic top margin pushes the cancel button to the bottom, however few choices there are.
 */
export const StepChoice = ({ step, onAnswerPress }: StepProps<ChoiceStep>) => (
  <Stack grow gap={24}>
    <StepHeader title={step.title} description={step.description} />
    <Choices choices={step.choices} onAnswerPress={onAnswerPress} />
    <Stack marginTop="auto" paddingBottom={16}>
      <CancelButton {...step} onAnswerPress={onAnswerPress} />
    </Stack>
  </Stack>
)
