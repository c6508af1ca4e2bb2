import { followStored, joinNotes } from "./comments"

test("what two parents write about a day at once is all there", () => {
  const notes = [
    { id: 2, content: "Two teeth" },
    { id: 1, content: "A long nap" },
  ]
  expect(joinNotes(notes)).toBe("A long nap\nTwo teeth")
})

test.each([
  ["nothing was typed", "Nap", "Nap", "Nap, bath", "Nap, bath"],
  ["the typed text was saved", "Bath ", "", "Bath", "Bath"],
  ["somebody else wrote meanwhile", "Bath", "", "Nap", "Nap\nBath"],
  ["somebody else deleted the text", "Nap, bath", "Nap", "", "Nap, bath"],
  ["the user emptied the field", "", "Nap", "Nap, bath", "Nap, bath"],
])("the field when %s", (_, typed, before, now, expected) => {
  expect(followStored(typed, before, now)).toBe(expected)
})
