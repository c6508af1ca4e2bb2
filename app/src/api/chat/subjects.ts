import { TOLD_BY_SCREEN, useMutationCall } from "../http/authenticatedQuery"
import { httpPut } from "../http/mainClient"
import { path } from "../http/paths"

/** The questionnaire that asks how an answer has helped. */
interface SatisfactionForm {
  formSlug: string
  /** The entry that its answers complete. */
  formAnswerId: number | string
}

export const subjects = {
  getSatisfactionForm: (subjectId: number) =>
    httpPut<SatisfactionForm>({ url: path`/apifo/subjects/${subjectId}/satisfactionForm` }),
}

export const useGetSatisfactionForm = () =>
  useMutationCall({
    mutationKey: ["satisfactionForm"],
    mutationFn: subjects.getSatisfactionForm,
    meta: TOLD_BY_SCREEN,
  })
