import type { FormAnswer, FormDefinition, QuestionOption } from "@qel/questionnaire/engine"

import { FormRunnerUI } from "../../Forms/FormRunnerUI"

interface OneChoiceQuestionProps<Key extends string> {
  slug: string
  /** Of the step that the question stands in. */
  name: string
  title: string
  description?: string
  /** On the button that confirms. */
  label?: string
  options: (QuestionOption & { key: Key })[]
  onAnswer: (key: Key) => void
  /** Without it there is no way back. */
  onCancel?: () => void
}

type Question = Omit<OneChoiceQuestionProps<string>, "onAnswer" | "onCancel">

const createForm = ({ slug, name, ...question }: Question): Omit<FormDefinition, "userData"> => {
  const step = { id: slug, title: name, links: [] }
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
      firstStep: step,
      steps: [step],
      questionCount: 1,
    },
    questions: [{ ...question, id: slug, stepId: slug, order: 1, type: "select", maxSelection: 1 }],
    templates: [],
  }
}

/** A question of the app's own, asked like those of the questionnaires. */
export const OneChoiceQuestion = <Key extends string>({
  onAnswer,
  onCancel,
  ...question
}: OneChoiceQuestionProps<Key>) => {
  const finish = ([answer]: readonly FormAnswer[]) => {
    const [key] = JSON.parse(answer?.value ?? "[]")
    onAnswer(key)
  }
  return (
    <FormRunnerUI
      {...createForm(question)}
      hideBack={!onCancel}
      onCancelForm={onCancel}
      onFormFinished={finish}
    />
  )
}
