/*
 * Checks how stored answers are sorted along the steps of a form and told as labels, scores and
 * tags. Each answer has the id of its question, so the order can be read from the ids.
 */
import { createForm } from "../testing/createForm.ts"
import type { FormAnswer } from "./model.ts"
import { orderFormAnswers } from "./storedAnswers.ts"

const answer = (questionId: string, value = "x"): FormAnswer => ({
  id: questionId,
  questionId,
  value,
})

test("answers are ordered as they were asked, also where steps lead in a circle or nowhere", () => {
  const { form, questions } = createForm({
    first: {
      questions: [
        { id: "late", order: 2 },
        { id: "early", order: 1 },
      ],
      links: [{ nextStepId: "last" }, { nextStepId: "middle" }],
    },
    middle: { questions: [{}], links: [{ nextStepId: "last" }, { nextStepId: "nowhere" }] },
    last: { questions: [{}], links: [{ nextStepId: "first" }, { nextStepId: "last" }] },
  })
  // The longest ways are 0 links to "first", 1 to "middle" and 2 to "last", by way of "middle"
  // instead of the direct link. Within "first", the order puts "early" before "late".
  const record = { answers: ["last", "late", "middle", "early"].map(id => answer(id)) }
  // The result isn't needed, because the list in the record itself is sorted.
  orderFormAnswers(form, questions, record)
  expect(record.answers.map(({ id }) => id)).toEqual(["early", "late", "middle", "last"])
})

test("a stored answer is told in words, with its score", () => {
  const { form, questions } = createForm({
    only: {
      questions: [
        {
          type: "select",
          title: "Nights",
          description: "Yours",
          options: [{ key: "a", value: "Short" }],
          scoringRules: [
            { mode: "NUMBER", scoringValue: "2", condition: { op: "includes", value: "a" } },
            { mode: "NUMBER", scoringValue: 1 },
            { mode: "TAG", scoringValue: "tired" },
            { mode: "TAG", scoringValue: "rested", condition: { op: "includes", value: "z" } },
          ],
        },
      ],
    },
  })
  // The key "gone" has no option and leaves an empty label after the comma. The score is 2 for the
  // key "a" plus 1 from the rule without a condition.
  const [told] = orderFormAnswers(form, questions, { answers: [answer("only", '["a","gone"]')] })
  expect(told).toMatchObject({
    questionLabel: "Nights - Yours",
    answerLabel: "Short, ",
    score: 3,
    tags: ["tired"],
  })
  const plain = createForm({ only: { questions: [{}] } })
  // No question has rules, so score and tags are null instead of 0 and an empty list.
  const [unscored] = orderFormAnswers(plain.form, plain.questions, { answers: [answer("only")] })
  expect(unscored).toMatchObject({ answerLabel: "x", score: null, tags: null })
})
