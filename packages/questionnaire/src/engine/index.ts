/** The questionnaire itself, without a screen: a server can use it, too. */
export { ConditionState } from "./conditions.ts"
export { FormState } from "./formState.ts"
export * from "./model.ts"
export { evaluateScoringRule, getScoringNumber, getScoringTags } from "./scoring.ts"
export { StepState } from "./stepState.ts"
export { answerToText, orderFormAnswers } from "./storedAnswers.ts"
