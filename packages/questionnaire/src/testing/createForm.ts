/*
 * Builds a complete questionnaire for tests from short drafts, filling in whatever a draft leaves
 * out. Each step's key becomes its id and the stepId of its screens, and a screen's place in its
 * list becomes its order.
 */
import type { FormDefinition, FormQuestion, FormTemplate, StepLink } from "../engine/index.ts"

interface StepDraft {
  links?: StepLink[]
  questions?: Partial<FormQuestion>[]
  templates?: Partial<FormTemplate>[]
}

const text = { type: "text", title: "" } as const

/** Creates a questionnaire from drafts of its steps, by their ids, with their screens in order. */
export const createForm = (drafts: Record<string, StepDraft>): Omit<FormDefinition, "userData"> => {
  // Object.entries puts integer-like ids first, in ascending order, whatever order they were
  // written in; other ids keep theirs.
  const entries = Object.entries(drafts)
  const steps = entries.map(([id, { links = [] }]) => ({ id, title: "", links }))
  // The draft is spread last, so it can replace each default. Questions of one step share its id
  // unless their drafts set their own.
  const questions = entries.flatMap(([stepId, step]) =>
    (step.questions ?? []).map((draft, order) => ({
      id: stepId,
      ...text,
      stepId,
      order,
      ...draft,
    })),
  )
  const templates = entries.flatMap(([stepId, step]) =>
    (step.templates ?? []).map((draft, order) => ({
      id: `${stepId}-template`,
      title: "",
      description: "",
      stepId,
      order,
      ...draft,
    })),
  )
  // The first draft becomes the first step.
  const form = {
    id: "form",
    slug: "form",
    title: "",
    description: "",
    version: "1.0.0",
    status: "published",
    illustration: "",
    createdAt: "",
    updatedAt: "",
    firstStep: steps[0],
    steps,
    questionCount: questions.length,
  }
  return { form, questions, templates }
}
