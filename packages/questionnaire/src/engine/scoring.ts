/*
 * Adds up the numbers and gathers the tags that scoring rules give to answers. Both go through
 * getScores, which finds the question of each answer and applies its rules of the wanted mode.
 */
import { compare } from "./conditions.ts"
import { type FormAnswer, type FormQuestion, ScoreMode, type ScoringRule } from "./model.ts"

export const evaluateScoringRule = ({ condition }: ScoringRule, answer: string) =>
  !condition || compare(answer, condition)

/** The values of the rules that match, in the order of the answers; null for a form without rules. */
const getScores = (
  wanted: ScoreMode,
  answers: readonly FormAnswer[],
  questions: readonly FormQuestion[],
) => {
  // Rules of either mode count here, so a form with tags alone has the number 0, not null.
  if (!questions.some(({ scoringRules }) => scoringRules?.length)) return null
  return answers.flatMap(({ questionId, value }) => {
    const rules = questions.find(({ id }) => id === questionId)?.scoringRules ?? []
    return rules
      .filter(rule => rule.mode === wanted && evaluateScoringRule(rule, value))
      .map(({ scoringValue }) => scoringValue)
  })
}

/**
 * Numbers may be written as text: "2" and 1 make 3. A value that isn't a number adds 0.
 */
export const getScoringNumber = (
  answers: readonly FormAnswer[],
  questions: readonly FormQuestion[],
) =>
  getScores(ScoreMode.NUMBER, answers, questions)?.reduce<number>(
    (sum, value) => sum + (Number(value) || 0),
    0,
  ) ?? null

export const getScoringTags = (
  answers: readonly FormAnswer[],
  questions: readonly FormQuestion[],
) => {
  const tags = getScores(ScoreMode.TAG, answers, questions)
  // Repeated and empty tags are dropped; null passes through.
  return tags && [...new Set(tags.map(String).filter(Boolean))]
}
