import { logOnboardingStepAnswer } from "@/analytics/accountEvents"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ChoiceQuestions } from "../ChoiceQuestions"
import type { WorkflowParams } from "./RemoteFormImageTemplateScreen"
import { getWayBack, handleRemoteFormNavigation } from "./routes"
import type { StepItem } from "./scenario"
import { getScenarioName } from "./useRemoteOnboardingScenarios"
import { useResumableQuestions } from "./useResumableStep"

/** The editors' questions, whose answers only the analytics hear of. */
const RemoteFormStepTemplateScreen = () => {
  const { workflow = [], currentIndex = 0 } = useScreenParams<WorkflowParams<StepItem>>()
  const { name = "", steps = [] } = workflow[currentIndex] ?? {}
  const { turn, ...resumable } = useResumableQuestions()
  const questions = steps.map(({ choices, ...step }, index) => ({
    ...step,
    id: String(index),
    options: choices.map(({ value }) => ({ key: value, value })),
  }))
  return (
    <ChoiceQuestions
      key={turn}
      {...resumable}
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
      onCancel={getWayBack()}
    />
  )
}

export default RemoteFormStepTemplateScreen
