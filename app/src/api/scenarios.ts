import { useEffect, useRef } from "react"

import { useAppDispatch, useAppStore } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { TOLD_BY_SCREEN, useMutationCall } from "./http/authenticatedQuery"
import { auth } from "./session/auth"

/** Marks on the account that say which onboarding the user has finished. */
export const USER_SCENARIOS = ["onboarding-v1", "onboarding-v2", "onboarding-v3"] as const
export type UserScenario = (typeof USER_SCENARIOS)[number]

interface ScenarioRecord {
  scenario: UserScenario
  /** The answers with which a questionnaire ended it. */
  formAnswersId?: number | string
}

export const usePostScenario = () => {
  const dispatch = useAppDispatch()
  return useMutationCall({
    mutationKey: ["addScenario"],
    mutationFn: (record: ScenarioRecord) => auth.addScenario(record),
    onSuccess: (_answer, { scenario }) => {
      dispatch(AuthCreators.addScenario(scenario))
    },
    meta: TOLD_BY_SCREEN,
  })
}

/** Once at each start: sends the marks that never reached the account. */
export const usePostMissingScenarios = (recorded?: string[]) => {
  const store = useAppStore()
  const { mutate: post } = usePostScenario()
  const isDone = useRef(false)
  useEffect(() => {
    if (!recorded || isDone.current) return
    isDone.current = true
    const { scenarios } = store.getState().auth
    for (const scenario of USER_SCENARIOS)
      if (scenarios?.includes(scenario) && !recorded.includes(scenario)) post({ scenario })
  }, [recorded, store, post])
}
