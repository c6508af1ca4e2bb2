/*
 * Matches each question type with the input that draws it. useQuestionInputs lays the components
 * from the context over the defaults, so replacing one type leaves the other three as they are.
 */
import { QuestionType } from "../engine/index.ts"
import { useComponents } from "../kit/components.tsx"
import type { QuestionInputs } from "./inputProps.ts"
import { MultipleChoice } from "./MultipleChoice.tsx"
import { OneChoice } from "./OneChoice.tsx"
import { ScaleSelector } from "./ScaleSelector.tsx"
import { TextChoice } from "./TextChoice.tsx"

const defaultInputs: QuestionInputs = {
  [QuestionType.RADIO]: OneChoice,
  [QuestionType.SELECT]: MultipleChoice,
  [QuestionType.TEXT]: TextChoice,
  [QuestionType.SCALE]: ScaleSelector,
}

export const useQuestionInputs = (): QuestionInputs => ({
  ...defaultInputs,
  ...useComponents().questionComponents,
})
