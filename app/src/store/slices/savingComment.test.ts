/*
 * Runs the reducer by hand, passing each result into the next call, so the order of the four
 * actions matters. The expectations read only the contents of the drafts, not the keys they are
 * stored under.
 */
import { SavingCommentSliceCreators, savingComment } from "./savingComment"

const { saveComment, resetComment } = SavingCommentSliceCreators
const LEA = { type: "sleep", childId: 1 } as const
const MAX = { type: "sleep", childId: 2 } as const

test("a draft belongs to one child, and a save forgets only what it has sent", () => {
  let state = savingComment(undefined, saveComment({ ...LEA, comment: "Restless" }))
  state = savingComment(state, saveComment({ ...MAX, comment: "Deep" }))
  state = savingComment(state, resetComment({ ...LEA, comment: "Rest" }))
  expect(Object.values(state).map(({ content }) => content)).toEqual(["Restless", "Deep"])
  state = savingComment(state, resetComment({ ...LEA, comment: "Restless" }))
  expect(Object.values(state).map(({ content }) => content)).toEqual(["Deep"])
})
