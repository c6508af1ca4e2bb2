import { useTranslation } from "react-i18next"

import { goBack, navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { ChoiceQuestions } from "../ChoiceQuestions"
import { handleRemoteFormNavigation } from "./routes"
import { useRemoteOnboardingScenarios } from "./useRemoteOnboardingScenarios"

const YES = "yes"
const ANSWERS = [YES, "no", "unknown"]
const QUESTION = "fertility"

const FertilityFormScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.FERTILITY_FORM" })
  const workflow = useRemoteOnboardingScenarios().data
  const options = ANSWERS.map(key => ({ key, value: t(`CHOICES.${key.toUpperCase()}`) }))

  const goOn = (answer?: string) => {
    if (answer === YES)
      navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
        screen: JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN,
        params: { origin: "signup" },
      })
    else handleRemoteFormNavigation({ workflow })
  }

  return (
    <ChoiceQuestions
      slug={QUESTION}
      name={t("TITLE")}
      questions={[{ id: QUESTION, title: t("QUESTION"), description: t("DESCRIPTION"), options }]}
      onEnd={answers => goOn(answers[QUESTION])}
      onCancel={goBack}
    />
  )
}

export default FertilityFormScreen
