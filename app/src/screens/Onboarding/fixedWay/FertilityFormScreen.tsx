/*
 * Asks one question about fertility and branches on the answer. "yes" opens the cycle set-up in
 * the journaling navigator, and any other answer continues with the editors' workflow.
 */
import { useTranslation } from "react-i18next"

import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { ChoiceQuestions } from "../ChoiceQuestions"
import { getWayBack, handleRemoteFormNavigation } from "./routes"
import { useRemoteOnboardingScenarios } from "./useRemoteOnboardingScenarios"
import { useResumableQuestions } from "./useResumableStep"

const YES = "yes"
/**
 * Each key also names its text: "unknown" is shown with "CHOICES.UNKNOWN".
 */
const ANSWERS = [YES, "no", "unknown"]
const QUESTION = "fertility"

const FertilityFormScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.FERTILITY_FORM" })
  const workflow = useRemoteOnboardingScenarios().data
  const { turn, ...resumable } = useResumableQuestions()
  const options = ANSWERS.map(key => ({ key, value: t(`CHOICES.${key.toUpperCase()}`) }))

  // A missing answer is treated like "no". No `targetIndex` is passed, as this screen stands
  // before the workflow's items.
  const goOn = (answer?: string) => {
    if (answer === YES)
      navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
        screen: JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN,
        params: { origin: "signup" },
      })
    else handleRemoteFormNavigation({ workflow })
  }

  // `turn` is the React key, so a new value mounts the questions afresh and drops their inner
  // state.
  return (
    <ChoiceQuestions
      key={turn}
      {...resumable}
      slug={QUESTION}
      name={t("TITLE")}
      questions={[{ id: QUESTION, title: t("QUESTION"), description: t("DESCRIPTION"), options }]}
      onEnd={answers => goOn(answers[QUESTION])}
      onCancel={getWayBack()}
    />
  )
}

export default FertilityFormScreen
