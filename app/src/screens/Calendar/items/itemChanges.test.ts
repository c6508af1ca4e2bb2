/*
 * Checks that ticks are compared with the stored day rather than sent whole, and that a typed text
 * reaches analytics only as a custom note.
 */
import { describeItem } from "./diaryKinds"
import { getItemChanges, isItemTicked } from "./itemChanges"
import { CARE_ITEMS } from "./itemKinds"

test("only the difference to the stored day is sent, every copy of an unticked item included", () => {
  const stored = ["bath", "fever", "bath"].map((symptom, id) => ({ id, symptom }))
  // Fever is ticked but already stored and Massage is unticked but was never stored, so neither
  // needs a change.
  const ticks = { bath: false, fever: true, shampoo: true, Massage: false }
  expect(getItemChanges(ticks, stored)).toEqual({
    added: ["shampoo"],
    removed: [stored[0], stored[2]],
  })
  expect(["bath", "fever", "shampoo"].map(item => isItemTicked(ticks, stored, item))).toEqual([
    false,
    true,
    true,
  ])
})

test("analytics never hear what the user has written", () => {
  expect(describeItem(CARE_ITEMS, "fever")).toEqual({ name: "fever", category: "SYMPTOM" })
  expect(describeItem(CARE_ITEMS, "Argued with Paul")).toEqual({
    name: "custom",
    category: "NOTES",
  })
})
