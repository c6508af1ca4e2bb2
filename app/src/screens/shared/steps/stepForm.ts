import type { ComponentType } from "react"

export interface StepAnswer {
  /** What the user reads, or has typed. */
  value: string
  /** What the form goes by. */
  key: string
}

export interface StepActions {
  /** Settles once the form is done with the answer. */
  onAnswerPress: (answer: StepAnswer) => Promise<void>
  /** A place for each step, null until it is answered. */
  previousAnswers: readonly (StepAnswer | null)[]
  onSkip?: () => void
}

interface StepTexts {
  title: string
  description?: string
}

/** An answer that stands apart, such as "I don't know". */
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
