import { logOnboardingStepAnswer } from "@/analytics/accountEvents"
import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ChoiceQuestions } from "../ChoiceQuestions"
import type { WorkflowParams } from "./RemoteFormImageTemplateScreen"
import { handleRemoteFormNavigation } from "./routes"
import type { StepItem } from "./scenario"
import { getScenarioName } from "./useRemoteOnboardingScenarios"

/** The editors' questions, whose answers only the analytics hear of. */
const RemoteFormStepTemplateScreen = () => {
  const { workflow = [], currentIndex = 0 } = useScreenParams<WorkflowParams<StepItem>>()
  const { name = "", steps = [] } = workflow[currentIndex] ?? {}
  const questions = steps.map(({ choices, ...step }, index) => ({
    ...step,
    id: String(index),
    options: choices.map(({ value }) => ({ key: value, value })),
  }))
  return (
    <ChoiceQuestions
      slug={name}
      name={name}
      questions={questions}
      onQuestionAnswered={({ id, title }, answer) =>
        void logOnboardingStepAnswer({
          scenario: getScenarioName(),
          stepTitle: title,
          stepScreenName: `${name} ${id}`,
          answer,
        })
      }
      onEnd={() => handleRemoteFormNavigation({ workflow, targetIndex: currentIndex + 1 })}
      onCancel={goBack}
    />
  )
}

export default RemoteFormStepTemplateScreen
