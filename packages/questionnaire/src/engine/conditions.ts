/*
 * Decides whether a condition of a form holds for the answers, user data and external data of a
 * run. ConditionState follows nested conditions down to single comparisons, looks up the value
 * that each one names, and hands it to compare, which picks the operator. Scoring rules call
 * compare directly with the text of an answer.
 */
import type { Comparison, Condition, ExternalData, FormAnswer, UserDataEntry } from "./model.ts"
import { parseKeys } from "./parseKeys.ts"

/**
 * 0 and false are known values, since this doesn't test for falsiness.
 */
const isKnown = (found: unknown) => found !== undefined && found !== null && found !== ""

/**
 * Compares as text, so the answer "1" equals the number 1. If nothing was found, null and
 * undefined count as the same.
 */
const isSame = (found: unknown, value: unknown) =>
  isKnown(found) ? String(found) === String(value) : !isKnown(value)

/**
 * Text that isn't a JSON array gives no keys, so `includes` is false for a plain answer such as
 * "a".
 */
const getKeys = (found: unknown) =>
  Array.isArray(found) ? found : (typeof found === "string" && parseKeys(found)) || []

/** An unknown value becomes NaN, which is neither greater nor less than any number. */
const toNumber = (value: unknown) => (isKnown(value) ? Number(value) : Number.NaN)

const OPERATORS: Record<string, (found: unknown, value: unknown) => boolean> = {
  eq: isSame,
  neq: (found, value) => !isSame(found, value),
  includes: (found, value) => getKeys(found).some(key => isSame(key, value)),
  gt: (found, value) => toNumber(found) > toNumber(value),
  lt: (found, value) => toNumber(found) < toNumber(value),
  // With the value false the data must be missing; with any other value, or none, it must be
  // there.
  exists: (found, value) => isKnown(found) === (value !== false),
}

export const compare = (found: unknown, { op, value }: Comparison) =>
  OPERATORS[op]?.(found, value) ?? false

/** The values that conditions are checked against at one moment of a run. */
export class ConditionState {
  private readonly answers: readonly FormAnswer[]
  private readonly userData: readonly UserDataEntry[]
  private readonly externalData: ExternalData

  constructor(
    answers: readonly FormAnswer[],
    userData: readonly UserDataEntry[] = [],
    externalData: ExternalData = {},
  ) {
    this.answers = answers
    this.userData = userData
    this.externalData = externalData
  }

  holds(condition?: Condition | null): boolean {
    if (!condition) return true
    // What an editor has written wrongly never holds, and stops nobody.
    if (typeof condition !== "object") return false
    // An empty `all` holds and an empty `any` doesn't, as `every` and `some` answer for empty
    // lists.
    if ("all" in condition)
      return Array.isArray(condition.all) && condition.all.every(each => this.holds(each))
    if ("any" in condition)
      return Array.isArray(condition.any) && condition.any.some(each => this.holds(each))
    return compare(this.find(condition), condition)
  }

  private find({ source, key }: Extract<Condition, Comparison>): unknown {
    const name = String(key)
    if (source === "answer")
      return this.answers.find(({ questionId }) => String(questionId) === name)?.value
    if (source === "userData") return this.userData.find(({ dataSlug }) => dataSlug === name)?.value
    // Own names only: a key such as "toString" must not find what objects inherit.
    return Object.hasOwn(this.externalData, name) ? this.externalData[name] : undefined
  }
}
