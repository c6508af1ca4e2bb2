/*
 * Prepares a questionnaire's answers for the request that stores them, and finds the text that
 * stands for a single answer.
 */
import {
  answerToText,
  type FormAnswer,
  type FormQuestion,
  type ImageQuestionOptions,
  QuestionType,
  type UserDataEntry,
} from "@qel/questionnaire/engine"

import type { FormAnswersPayload } from "@/api/forms"

/** The body of the request that stores the answers. */
export const toPayload = (
  answers: readonly FormAnswer[],
  userData: readonly UserDataEntry[],
): FormAnswersPayload => ({
  answers: answers.map(({ id, questionId, value }) => ({ id, questionId, value })),
  userData: Object.fromEntries(userData.map(({ dataSlug, value }) => [dataSlug, value])),
})

/**
 * Options can be missing, and "in" throws on undefined, so their presence is checked first.
 */
const isPicture = (options: FormQuestion["options"]): options is ImageQuestionOptions =>
  !!options && "primaryKey" in options

export const getAnswerText = (question: FormQuestion, value: string) => {
  const { type, options } = question
  if (type !== QuestionType.IMAGE || !isPicture(options))
    return answerToText(question, { value }) ?? ""
  const { primaryKey, primaryDescription, secondaryDescription } = options
  // Any value but the primary key counts as the second choice. Without a description the value
  // itself is the text: "no" stays "no".
  return (value === primaryKey ? primaryDescription : secondaryDescription) ?? value
}
