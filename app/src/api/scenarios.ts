import { AuthCreators } from "@/store/auth"
import { useAppDispatch } from "@/store/hooks"

import { auth } from "./auth"
import { useMutationCall } from "./authenticatedQuery"

/** Marks on the account that say which onboarding the user has finished. */
export type UserScenario = "onboarding-v1" | "onboarding-v2" | "onboarding-v3"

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
  })
}
