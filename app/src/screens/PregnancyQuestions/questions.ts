import type { PregnancyQuestion } from "@/api/content/pregnancyQuestions"

interface Choice {
  all?: PregnancyQuestion[]
  /** The results of a search; undefined without one. */
  found?: PregnancyQuestion[]
  /** Undefined for all categories. */
  category?: number
}

/** The questions to list. */
export const chooseQuestions = ({ all = [], found, category }: Choice) => {
  const questions = found ?? all
  return category === undefined
    ? questions
    : questions.filter(question => question.category?.id === category)
}
