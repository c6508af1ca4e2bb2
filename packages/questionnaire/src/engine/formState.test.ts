/*
 * Runs FormState through small forms and checks which screen it shows and which answers are on the
 * way. The cases cover branches, going back, refused options, circles, restored answers and option
 * keys written as numbers. Screens are recognised by the id of their content, answers by pairs of
 * question id and value.
 */
import { createForm } from "../testing/createForm.ts"
import { FormState } from "./formState.ts"
import type { FormAnswer } from "./model.ts"

const run = (steps: Parameters<typeof createForm>[0]) => {
  const { form, questions, templates } = createForm(steps)
  return new FormState(form, questions, templates)
}

const shown = (state: FormState) => state.currentScreenContent?.id
const given = (state: FormState) =>
  state.answers.map(({ questionId, value }) => [questionId, value])

/**
 * The first link names a step that doesn't exist and is passed over. The second opens only for the
 * answer "yes". The third has no condition and takes the rest, so it has to come last.
 */
const BRANCHES = {
  start: {
    templates: [{ order: 0 }],
    questions: [{ order: 1 }],
    links: [
      { nextStepId: "gone" },
      {
        nextStepId: "yes",
        condition: { source: "answer", key: "start", op: "eq", value: "yes" },
      } as const,
      { nextStepId: "no" },
    ],
  },
  yes: { questions: [{}] },
  no: { questions: [{}] },
}

test("answers decide the way, and going back takes them off it without forgetting them", () => {
  const state = run(BRANCHES)
  expect(shown(state)).toBe("start-template")
  state.skipTemplate()
  expect(state.submitAnswerValue("yes")?.content.id).toBe("yes")
  // Kept to show below that a second answer to the same question reuses the id.
  const [{ id }] = state.answers

  expect(state.back()?.content.id).toBe("start")
  expect(state.answers).toEqual([])
  expect(state.currentScreenExistingAnswer?.value).toBe("yes")
  expect(state.submitAnswerValue("no")?.content.id).toBe("no")
  expect(state.answers[0].id).toBe(id)

  // The step "no" has no links, so its answer ends the run.
  expect(state.submitAnswerValue("end")).toBeUndefined()
  expect(() => state.submitAnswerValue("again")).toThrow("is not a question")
  // From the end, the first step back returns to the last question; the others go through the
  // former step until nothing lies before its first screen.
  expect(
    [state.back(), state.back(), state.back(), state.back()].map(screen => screen?.content.id),
  ).toEqual(["no", "start", "start-template", undefined])
})

const OPTIONS = [
  { key: "a", value: "A" },
  { key: "b", value: "B" },
]

// For the select question, "a" isn't JSON, "{}" isn't a list, and "c" isn't among the options.
test.each([
  ["radio", ["c", ""], "b"],
  ["select", ["a", "{}", '["a","c"]'], '["a","b"]'],
] as const)("a %s question takes only its own options", (type, refused, taken) => {
  const state = run({ only: { questions: [{ type, options: OPTIONS }] } })
  for (const value of refused)
    expect(() => state.submitAnswerValue(value)).toThrow("Invalid answer")
  expect(state.answers).toEqual([])
  state.submitAnswerValue(taken)
  expect(given(state)).toEqual([["only", taken]])
})

test("steps that lead in a circle come to an end, with one answer to each question", () => {
  const state = run({
    one: { questions: [{}], links: [{ nextStepId: "two" }] },
    two: { questions: [{}], links: [{ nextStepId: "one" }] },
  })
  let rounds = 0
  // A step can be visited three times, so the run takes 2 × 3 = 6 answers: "one" gets 1, 3 and 5,
  // "two" gets 2, 4 and 6. The last of each stays.
  while (state.currentScreen) state.submitAnswerValue(String(++rounds))
  expect(rounds).toBeLessThan(10)
  expect(given(state)).toEqual([
    ["one", "5"],
    ["two", "6"],
  ])
})

const stored = (questionId: string, value: string): FormAnswer => ({
  id: questionId,
  questionId,
  value,
})

test("stored answers are walked again up to the first open question", () => {
  const state = run(BRANCHES)
  // The walk passes the template, uses "yes" for the first question and stops at the next one,
  // which has no stored answer.
  state.loadState([], [stored("start", "yes")], {})
  expect(shown(state)).toBe("yes")
  expect(given(state)).toEqual([["start", "yes"]])
  // The way leads to "yes", so the answer to "no" is left over.
  expect(() =>
    run(BRANCHES).loadState([], [stored("start", "yes"), stored("no", "lost")], {}),
  ).toThrow("not used")
})

test("a form without a first screen can't start", () => {
  expect(() => run({ empty: {} })).toThrow("First screen not found")
})

test("whoever was given the answers may freeze them", () => {
  const state = run(BRANCHES)
  state.skipTemplate()
  state.submitAnswerValue("yes")
  // Modules run in strict mode, where writing to a frozen record throws. The second answer
  // therefore has to be a new record, and the one handed out keeps "yes".
  const given = state.answers.map(Object.freeze)
  state.back()
  expect(state.submitAnswerValue("no")?.content.id).toBe("no")
  expect(given).toMatchObject([{ value: "yes" }])
})

test("keys that an editor wrote as numbers are chosen like others", () => {
  // The cast gets a number past the type. FormState turns it into "1", which both the radio text
  // and the select list then match.
  const options = [{ key: 1 as unknown as string, value: "One" }]
  const state = run({
    radio: { questions: [{ type: "radio", options }], links: [{ nextStepId: "select" }] },
    select: { questions: [{ type: "select", options }] },
  })
  state.submitAnswerValue("1")
  state.submitAnswerValue('["1"]')
  expect(given(state)).toEqual([
    ["radio", "1"],
    ["select", '["1"]'],
  ])
})
