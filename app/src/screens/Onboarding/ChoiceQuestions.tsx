import type {
  Condition,
  FormAnswer,
  FormDefinition,
  FormQuestion,
  QuestionOption,
} from "@qel/questionnaire/engine"
import { useState } from "react"

import { FormRunnerUI } from "../Forms/FormRunnerUI"

export interface ChoiceQuestion {
  id: string
  title: string
  description?: string
  options: QuestionOption[]
  /**
   * The label of a button that confirms the choice. Without it, a press on a choice answers the
   * question.
   */
  label?: string
  /** The question is only asked if this is true after the previous one. */
  condition?: Condition
}

interface ChoiceQuestionsProps {
  slug: string
  /** Above the questions. */
  name: string
  questions: ChoiceQuestion[]
  /** The number of questions for the progress bar. */
  total?: number
  /** Called with the chosen keys, by question. */
  onEnd: (answers: Record<string, string>) => void
  /** Called when the user goes back from the first question, which is otherwise impossible. */
  onCancel?: () => void
  onQuestionAnswered?: (question: FormQuestion, answer: string) => void
  /** Answers from before a restart. */
  answers?: readonly FormAnswer[]
  onProgress?: (answers: readonly FormAnswer[]) => void
  withoutViewEvents?: boolean
}

const createForm = (slug: string, name: string, questions: ChoiceQuestion[]) => {
  const steps = questions.map(({ id }, index) => {
    const next = questions[index + 1]
    const links = next ? [{ nextStepId: next.id, condition: next.condition }] : []
    return { id, title: name, links }
  })
  const [firstStep = { id: slug, title: name }] = steps
  return {
    form: {
      id: slug,
      slug,
      title: name,
      description: "",
      version: "1.0.0",
      status: "published",
      illustration: "",
      createdAt: "",
      updatedAt: "",
      firstStep,
      steps,
      questionCount: questions.length,
    },
    questions: questions.map(({ condition: _, ...question }) => ({
      ...question,
      stepId: question.id,
      order: 1,
      ...(question.label ? { type: "select", maxSelection: 1 } : { type: "radio" }),
    })),
    templates: [],
  } satisfies Omit<FormDefinition, "userData">
}

/** Questions of the app's own, asked like those of the questionnaires. */
export const ChoiceQuestions = ({
  slug,
  name,
  questions,
  total = questions.length,
  onEnd,
  onCancel,
  ...props
}: ChoiceQuestionsProps) => {
  const [isFirst, setIsFirst] = useState(true)
  /** A choice that was confirmed is a list of one. */
  const readKey = ({ questionId, value }: FormAnswer): string =>
    questions.find(({ id }) => id === questionId)?.label ? JSON.parse(value)[0] : value
  const finish = (answers: readonly FormAnswer[]) =>
    onEnd(Object.fromEntries(answers.map(answer => [answer.questionId, readKey(answer)])))
  return (
    <FormRunnerUI
      {...props}
      {...createForm(slug, name, questions)}
      totalQuestions={total}
      hideBack={isFirst && !onCancel}
      onScreenDisplayed={id => setIsFirst(id === questions[0]?.id)}
      onCancelForm={onCancel}
      onFormFinished={finish}
    />
  )
}
