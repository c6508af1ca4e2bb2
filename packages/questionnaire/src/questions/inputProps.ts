import type { ComponentType } from "react"
import type { QuestionOption, QuestionType, ScaleQuestionOptions } from "../engine/index.ts"

/** The props of every input. It answers once, with a text. */
export interface InputProps {
  onAnswerPress: (answer: string) => void
  isSubmitting?: boolean
  /** The label of the button that confirms the answer. */
  label?: string
}

export type OneChoiceProps = InputProps & { options: QuestionOption[] }
export type MultipleChoiceProps = OneChoiceProps & { maxSelection?: number }
export type TextChoiceProps = InputProps & { placeholder?: string }
export type ScaleProps = InputProps & { options: ScaleQuestionOptions }

export interface QuestionInputs {
  [QuestionType.RADIO]: ComponentType<OneChoiceProps>
  [QuestionType.SELECT]: ComponentType<MultipleChoiceProps>
  [QuestionType.TEXT]: ComponentType<TextChoiceProps>
  [QuestionType.SCALE]: ComponentType<ScaleProps>
}
