import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"

interface Choice {
  all?: PregnancyQuestion[]
  /** What a text has found; nothing while none is searched for. */
  found?: PregnancyQuestion[]
  /** A category; without one, all count. */
  category?: number
}

/** What the list shows. */
export const chooseQuestions = ({ all = [], found, category }: Choice) => {
  const questions = found ?? all
  return category === undefined
    ? questions
    : questions.filter(question => question.category?.id === category)
}
