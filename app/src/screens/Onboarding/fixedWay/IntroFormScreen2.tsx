/*
 * Asks the profile questions, saves the answers and opens the third introduction screen. The back
 * button is disabled throughout.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { ONBOARDING_STACK } from "@/navigation/routes"

import { useSaveProfileAnswers } from "../../Forms/useSaveProfileAnswers"
import { useDisableBackButton } from "../../shared/backButton"
import { ChoiceQuestions } from "../ChoiceQuestions"
import { getProfileQuestions } from "./profileQuestions"
import { openStep } from "./routes"
import { useResumableQuestions } from "./useResumableStep"

/** The questions about source and advertisement follow each other, and both count as the third. */
const TOTAL = 3

const IntroFormScreen2 = () => {
  const { t } = useTranslation()
  // Keeps the same array between renders and rebuilds it when `t` changes, as with another
  // language.
  const questions = useMemo(() => getProfileQuestions(t), [t])
  const { save } = useSaveProfileAnswers({ isInsistent: true })
  const { turn, ...resumable } = useResumableQuestions()
  useDisableBackButton()
  return (
    <ChoiceQuestions
      key={turn}
      {...resumable}
      slug="introduction"
      name={t("ON_BOARDING.INTRO_FORM.SCREEN2.NAME")}
      questions={questions}
      total={TOTAL}
      onEnd={profile => {
        // Not awaited, so the next screen opens without waiting for the save to finish.
        void save(profile)
        openStep(ONBOARDING_STACK.INTRO_FORM_SCREEN3)
      }}
    />
  )
}

export default IntroFormScreen2
