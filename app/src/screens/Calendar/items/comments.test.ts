/*
 * Tests how a day's comment is joined from notes, kept up to date while somebody types, and split
 * into changes for saving.
 */
import { followStored } from "@/domain/text"

import { getNoteChanges, joinNotes } from "./comments"

test("what two parents write about a day at once is all there", () => {
  const notes = [
    { id: 2, content: "Two teeth" },
    { id: 1, content: "A long nap" },
  ]
  expect(joinNotes(notes)).toBe("A long nap\nTwo teeth")
})

// Columns after the name: typed text, stored text before, stored text now, expected field.
test.each([
  ["nothing was typed", "Nap", "Nap", "Nap, bath", "Nap, bath"],
  ["the typed text was saved", "Bath ", "", "Bath", "Bath"],
  ["somebody else wrote meanwhile", "Bath", "", "Nap", "Nap\nBath"],
  ["somebody else deleted the text", "Nap, bath", "Nap", "", "Nap, bath"],
  ["the user emptied the field", "", "Nap", "Nap, bath", "Nap, bath"],
])("the field when %s", (_, typed, before, now, expected) => {
  expect(followStored(typed, before, now)).toBe(expected)
})

// The stored notes join to "Nap\nBath". An edited comment takes the place of note 1, so only note
// 2 is removed; an empty one needs neither.
test.each([
  ["unchanged leaves both parents' notes", "Nap\nBath", false, []],
  ["changed takes the place of both", "Nap, bath", true, [2]],
  ["emptied removes both", "", false, [1, 2]],
])("a comment that is %s", (_, comment, isWritten, removed) => {
  const stored = [
    { id: 1, content: "Nap" },
    { id: 2, content: "Bath" },
  ]
  const changes = getNoteChanges(stored, comment)
  expect(changes.isWritten).toBe(isWritten)
  expect(changes.removed.map(({ id }) => id)).toEqual(removed)
})
