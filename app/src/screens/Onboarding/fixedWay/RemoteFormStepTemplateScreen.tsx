/*
 * Shows the questions of one workflow item and, at their end, opens the item after it. The
 * workflow and the position in it come from the route's params, so each remote screen gets the
 * same list with a higher index.
 */
import { logOnboardingStepAnswer } from "@/analytics/accountEvents"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ChoiceQuestions } from "../ChoiceQuestions"
import { getWayBack, handleRemoteFormNavigation, TEMPLATE_TYPE } from "./routes"
import type { StepItem } from "./scenario"
import { getScenarioName } from "./useRemoteOnboardingScenarios"
import { useResumableQuestions } from "./useResumableStep"

/** The editors' questions. The answers are only sent to analytics. */
const RemoteFormStepTemplateScreen = () => {
  const { workflow = [], currentIndex = 0 } = useScreenParams(
    ONBOARDING_STACK.REMOTE_FORM_STEP_TEMPLATE_SCREEN,
  )
  const item = workflow[currentIndex]
  // An index past the end, or an item of another type, gives an empty name and no questions
  // instead of an error.
  const { name = "", steps = [] }: Partial<StepItem> =
    item?.__component === TEMPLATE_TYPE.STEP ? item : {}
  const { turn, ...resumable } = useResumableQuestions()
  // The position serves as id: for the second question of a screen named "Needs", analytics gets
  // the step name "Needs 1".
  const questions = steps.map(({ choices, ...step }, index) => ({
    ...step,
    id: String(index),
    options: choices.map(({ value }) => ({ key: value, value })),
  }))
  // `turn` changes when the screen loses focus. As the key, it makes React mount the questions
  // anew with the answers in `resumable`.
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
