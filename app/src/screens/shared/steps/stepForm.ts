import type { ComponentType } from "react"

export interface StepAnswer {
  /** The text that the user reads or has typed. */
  value: string
  /** The value for the form. */
  key: string
}

export interface StepActions {
  /** Resolves once the form has handled the answer. */
  onAnswerPress: (answer: StepAnswer) => Promise<void>
  /** One entry for each step, null until it is answered. */
  previousAnswers: readonly (StepAnswer | null)[]
  onSkip?: () => void
}

interface StepTexts {
  title: string
  description?: string
}

/** An alternative answer, such as "I don't know". */
interface CancelAnswer {
  cancelLabel?: string
  cancelValue?: StepAnswer
}

export type ChoiceStep = StepTexts & CancelAnswer & { type: "choice"; choices: StepAnswer[] }
export type CustomStep = StepTexts & { type: "custom"; component: ComponentType<StepActions> }
export type InputStep = StepTexts &
  CancelAnswer & { type: "input"; inputPlaceholder: string; CTALabel: string }

/** One question of a form that asks one question a screen. */
export type StepDefinition = ChoiceStep | CustomStep | InputStep

export type StepProps<Step extends StepDefinition = StepDefinition> = StepActions & { step: Step }
