/*
 * Puts a table of conditions to a single ConditionState and checks whether each one holds. The
 * state has three answers, one user value and one external value, and the rows cover comparisons,
 * missing values, nesting and malformed conditions.
 */
import { ConditionState } from "./conditions.ts"
import type { Condition } from "./model.ts"

/**
 * Answers are stored as texts: a list as JSON, a number as its digits. The empty one counts as not
 * existing.
 */
const state = new ConditionState(
  [
    { id: "1", questionId: 7, value: '["a","b"]' },
    { id: "2", questionId: "age", value: "10" },
    { id: "3", questionId: "words", value: "" },
  ],
  [{ id: "city", dataSlug: "city", value: "Lyon", appUserId: 1 }],
  { locale: "fr" },
)

const answer = (key: string | number, op: "eq", value?: unknown): Condition => ({
  source: "answer",
  key,
  op,
  value,
})
/**
 * The cast lets any operator past the type checker, even one like "resembles", which must come out
 * as false.
 */
const on = (key: string | number, op: string, value?: unknown) => answer(key, op as "eq", value)

test.each<[boolean, Condition | undefined]>([
  [true, undefined],
  [true, on(7, "includes", "b")],
  [false, on(7, "includes", "c")],
  [false, on("words", "includes", "a")],
  // Compared as numbers, not as texts.
  [true, on("age", "gt", 9)],
  [false, on("age", "lt", "9")],
  // An unknown value is neither smaller nor greater, but it differs from everything.
  [false, on("unknown", "lt", 5)],
  [false, on("unknown", "gt", -5)],
  [true, on("unknown", "neq", "x")],
  [false, on("words", "exists")],
  [true, on("words", "exists", false)],
  [false, on("age", "resembles", "10")],
  [true, { source: "userData", key: "city", op: "eq", value: "Lyon" }],
  [false, { source: "externalData", key: "toString", op: "exists" }],
  [
    true,
    {
      all: [
        { source: "externalData", key: "locale", op: "eq", value: "fr" },
        { any: [on("age", "eq", 10), on("age", "eq", 11)] },
      ],
    },
  ],
  [false, { any: [] }],
  [false, "since = today" as never],
  [false, { all: "since" } as never],
])("%s: %j", (expected, condition) => {
  // No condition at all holds, but an empty any doesn't. Malformed conditions must give false
  // instead of throwing, and toString must not be found merely because objects inherit it.
  expect(state.holds(condition)).toBe(expected)
})
