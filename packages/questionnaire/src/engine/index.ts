/** The logic of questionnaires, without any screen. A server can use it, too. */
export { ConditionState } from "./conditions.ts"
export { FormState } from "./formState.ts"
export * from "./model.ts"
export { evaluateScoringRule, getScoringNumber, getScoringTags } from "./scoring.ts"
export { StepState } from "./stepState.ts"
export { answerToText, orderFormAnswers } from "./storedAnswers.ts"
