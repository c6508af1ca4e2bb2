import type { FormAnswer, UserDataEntry } from "@qel/questionnaire/engine"

import type { FormAnswersPayload } from "@/api/forms"

/** What is sent when a questionnaire ends. */
export const toPayload = (
  answers: readonly FormAnswer[],
  userData: readonly UserDataEntry[],
): FormAnswersPayload => ({
  answers: answers.map(({ id, questionId, value }) => ({ id, questionId, value })),
  userData: Object.fromEntries(userData.map(({ dataSlug, value }) => [dataSlug, value])),
})
