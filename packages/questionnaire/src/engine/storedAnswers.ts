/*
 * Prepares stored answers for reading: sorts them by the place of their questions and adds labels,
 * scores and tags. measureDepths follows the links from the first step and notes how far away each
 * step is. orderFormAnswers sorts by that depth, then by the order within a step, and afterwards
 * describes each answer with answerToText and the scoring functions.
 */
import type { FormAnswer, FormInfo, FormQuestion, FormStep, Identifier } from "./model.ts"
import { QuestionType } from "./model.ts"
import { parseKeys } from "./parseKeys.ts"
import { getScoringNumber, getScoringTags } from "./scoring.ts"

/** Writes an answer for people to read. */
export const answerToText = (
  { type, options }: Pick<FormQuestion, "type" | "options">,
  { value }: Pick<FormAnswer, "value">,
): string | undefined => {
  // Compared as text, because the questions may still have keys that were written as numbers.
  const getLabel = (key: unknown): string | undefined =>
    Array.isArray(options)
      ? options.find(option => String(option.key) === String(key))?.value
      : undefined
  if (type === QuestionType.RADIO) return getLabel(value)
  // A key without an option leaves an empty place between the commas.
  if (type === QuestionType.SELECT) return (parseKeys(value) ?? []).map(getLabel).join(", ")
  return value
}

/**
 * The longest way to each step, in links. Links in a circle, or to an unknown step, are ignored.
 */
const measureDepths = (firstStep: FormStep, steps: readonly FormStep[]) => {
  const depths = new Map<Identifier, number>()
  const visit = (step: FormStep, way: readonly Identifier[]) => {
    const known = depths.get(step.id)
    // Only a longer way is followed again: a step met at depth 1 and later at depth 2 is visited
    // anew, so that the steps behind it move down, too.
    if (known !== undefined && known >= way.length) return
    depths.set(step.id, way.length)
    const here = [...way, step.id]
    for (const { nextStepId } of step.links ?? []) {
      const next = steps.find(({ id }) => id === nextStepId)
      // Passing over the steps that are already on this way ends the recursion in a circle.
      if (next && !here.includes(next.id)) visit(next, here)
    }
  }
  visit(firstStep, [])
  return depths
}

/**
 * Sorts stored answers in place, in the order of the questions. Returns them with their texts,
 * scores and tags.
 */
export const orderFormAnswers = (
  { firstStep, steps }: Pick<FormInfo, "firstStep" | "steps">,
  questions: readonly FormQuestion[],
  { answers }: { answers?: FormAnswer[] },
) => {
  if (!steps) throw new Error("Form has no steps")
  if (!answers) throw new Error("Form answers are required")
  const depths = measureDepths(firstStep, steps)
  const findQuestion = ({ questionId }: FormAnswer) => questions.find(({ id }) => id === questionId)
  const getPlace = (answer: FormAnswer) => {
    // An answer without a question gets order 0, and a step that no link leads to gets depth 0,
    // like the first step.
    const { stepId = "", order = 0 } = findQuestion(answer) ?? {}
    return { depth: depths.get(stepId) ?? 0, order }
  }
  // Sorting is stable, so answers with equal places keep their stored order.
  answers.sort((one, other) => {
    const [first, second] = [getPlace(one), getPlace(other)]
    return first.depth - second.depth || first.order - second.order
  })
  return answers.map(answer => {
    // Each answer is scored alone, so the score is its own share and not the sum of the form.
    // Without a question its answerLabel is undefined.
    const question = findQuestion(answer)
    return {
      ...answer,
      questionLabel: [question?.title, question?.description].filter(Boolean).join(" - "),
      answerLabel: question && answerToText(question, answer),
      score: getScoringNumber([answer], questions),
      tags: getScoringTags([answer], questions),
    }
  })
}
