import { useAppDispatch } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { useMutationCall } from "./http/authenticatedQuery"
import { auth } from "./session/auth"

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
