/** A questionnaire as editors write it: steps with screens, joined by links. */

export type Identifier = string | number

/** The kinds of questions, as the server names them. */
export const QuestionType = {
  SELECT: "select",
  TEXT: "text",
  RADIO: "radio",
  SCALE: "scale",
  NUMBER: "number",
  IMAGE: "image",
} as const
export type QuestionType = (typeof QuestionType)[keyof typeof QuestionType]

export const ScoreMode = { NUMBER: "NUMBER", TAG: "TAG" } as const
export type ScoreMode = (typeof ScoreMode)[keyof typeof ScoreMode]

export type Operator = "eq" | "neq" | "includes" | "gt" | "lt" | "exists"

export interface Comparison {
  op: Operator
  value?: unknown
}

export type Condition =
  | { all: Condition[] }
  | { any: Condition[] }
  /** `key` is a question's id, a data slug, or a name in the external data. */
  | (Comparison & { source: "answer" | "userData" | "externalData"; key: Identifier })

export interface StepLink {
  nextStepId: Identifier
  /** A link without a condition is always open. */
  condition?: Condition | null
}

export interface FormStep {
  id: Identifier
  title: string
  links?: StepLink[]
}

export interface FormInfo {
  id: Identifier
  slug: string
  title: string
  description: string
  version: string
  status: string
  illustration: string
  createdAt: string
  updatedAt: string
  firstStep: FormStep
  steps?: FormStep[]
  questionCount: number
}

export interface QuestionOption {
  key: string
  value: string
  description?: string
}

export interface ScaleQuestionOptions {
  min: number
  max: number
  step?: number
  minimumLabel?: string
  maximumLabel?: string
}

/** How a picture and the buttons under it are laid out. */
export interface PictureLayout {
  resizeMode?: "contain" | "cover"
  footerType?: "buttons" | "next" | "inline"
  /** Plays the animation in a loop. */
  loop?: boolean
}

export interface ImageQuestionOptions extends PictureLayout {
  image?: string
  /** The address of an animation that replaces the picture. */
  lottie?: string
  primaryKey: string
  primaryDescription?: string
  secondaryKey?: string
  secondaryDescription?: string
}

export type QuestionOptions = (
  | QuestionOption[]
  | ScaleQuestionOptions
  | ImageQuestionOptions
  | object
) & { hideTopBar?: boolean }

export interface ScoringRule {
  mode: ScoreMode
  scoringValue: number | string
  /** A rule without a condition applies to every answer. */
  condition?: Comparison | null
}

export interface FormQuestion {
  id: Identifier
  slug?: string
  stepId: Identifier
  /** Its place among the screens of the step. */
  order: number
  type: QuestionType
  title: string
  description?: string
  /** The label of the button that confirms the answer. */
  label?: string
  options?: QuestionOptions | null
  /** The most choices of a select question; none or 0 for any number. */
  maxSelection?: number
  scoringRules?: ScoringRule[]
}

/** A screen with information instead of a question. */
export interface FormTemplate extends PictureLayout {
  id: Identifier
  slug?: string
  stepId: Identifier
  order: number
  image?: string
  title: string
  description: string
  customCTALabel?: string
}

export interface FormDefinition {
  form: FormInfo
  questions: FormQuestion[]
  templates: FormTemplate[]
  /** What the server knows of the user already, by data slug. */
  userData: Record<string, unknown>
}

export interface UserDataEntry {
  id: string
  dataSlug: string
  value: unknown
  appUserId: number
}

export type ExternalData = Record<string, string>

/** `value` is an option's key, a JSON list of keys, a typed text or a number, always as text. */
export interface FormAnswer {
  id: string
  questionId: Identifier
  value: string
}

export type StepScreen =
  { type: "question"; content: FormQuestion } | { type: "template"; content: FormTemplate }
