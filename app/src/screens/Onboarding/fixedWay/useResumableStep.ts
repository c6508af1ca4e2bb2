import type { FormAnswer } from "@qel/questionnaire/engine"
import { useFocusEffect, useNavigation, useRoute } from "@react-navigation/native"
import { useCallback, useEffect, useRef, useState } from "react"

import { COMMON_SCREEN_STACK, ONBOARDING_STACK } from "@/navigation/routes"
import { prefetchScreens } from "@/navigation/screenRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppStore } from "@/store/hooks"
import { formRunnerCreators } from "@/store/slices/formRunner"

const NEXT_SCREENS = [
  ONBOARDING_STACK.INTRO_FORM_SCREEN1,
  ONBOARDING_STACK.INTRO_FORM_SCREEN2,
  ONBOARDING_STACK.INTRO_FORM_SCREEN3,
  ONBOARDING_STACK.FAMILY_OVERVIEW,
  COMMON_SCREEN_STACK.ADD_KID_SCREEN,
  COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN,
  ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN,
  ONBOARDING_STACK.FERTILITY_FORM,
  ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN,
  ONBOARDING_STACK.REMOTE_FORM_STEP_TEMPLATE_SCREEN,
  ONBOARDING_STACK.ANIMATION_SCREEN,
]

/** Makes the app continue at this step after a restart. Also loads the code of later steps. */
export const useResumableStep = () => {
  const store = useAppStore()
  const { name: screen, params } = useRoute()
  useFocusEffect(
    useCallback(() => {
      store.dispatch(formRunnerCreators.setFixedStep({ screen, params }))
    }, [store, screen, params]),
  )
  useEffect(() => prefetchScreens(NEXT_SCREENS, 0), [])
}

export interface QuestionsParams {
  answers: readonly FormAnswer[]
}

/**
 * Like `useResumableStep`, for a step with questions: the app continues at the next question. When
 * the user comes back from a later step, the last question is shown again.
 */
export const useResumableQuestions = () => {
  useResumableStep()
  const navigation = useNavigation()
  const { answers } = useScreenParams(ONBOARDING_STACK.INTRO_FORM_SCREEN2)
  const latest = useRef(answers)
  latest.current = answers
  const [run, setRun] = useState({ turn: 0, answers })
  useFocusEffect(
    useCallback(
      () => () => setRun(({ turn }) => ({ turn: turn + 1, answers: latest.current })),
      [],
    ),
  )
  return {
    ...run,
    withoutViewEvents: true,
    onProgress: (given: readonly FormAnswer[]) => navigation.setParams({ answers: given }),
  }
}
