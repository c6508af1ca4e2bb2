/*
 * Checks how presses on symptoms become records to add or remove, and which test result is chosen
 * to be spoken about. The first test carries one selection through a series of presses and
 * compares it with the same stored records, so its steps depend on their order.
 */
import type { CycleSymptomEntry } from "@/api/cycleSymptoms"
import type { CycleSymptomGroupKey } from "@/domain/cycleSymptoms"

import { getSelection } from "../symptoms/selection"
import { changesOvulationTest, getDayChanges, getTestResult, pressSymptom } from "./daySymptoms"

/**
 * The ids are the positions in the list, which lets the expectations below name records by number.
 */
const toRecords = (...symptoms: string[]): CycleSymptomEntry[] =>
  symptoms.map((symptom, id) => ({ id, appUserId: 1, date: "2024-03-20", symptom }))

test("what is pressed is what is written, and a day has one flow only", () => {
  // Includes a symptom stored twice and one outside the usual spelling, and neither may cause a
  // change before something is pressed.
  const records = toRecords("MENSTRUAL_FLOW_LIGHT", "CRAMPS", "CRAMPS", "Yoga")
  let selection = getSelection(records)
  expect(getDayChanges(selection, records)).toEqual({ removed: [], added: [] })

  const press = (...[group, symptom]: [CycleSymptomGroupKey, string]) => {
    // A press gives only the entries it changes. They are laid over the earlier ones, and in a Map
    // the later value for a key wins.
    selection = new Map([...selection, ...pressSymptom(selection, group, symptom)])
  }
  press("MENSTRUATION_FLOW", "MENSTRUAL_FLOW_HIGH")
  press("SYMPTOMS", "CRAMPS")
  press("SYMPTOMS", "HEADACHE")
  press("SYMPTOMS", "ACNE")
  const { removed, added } = getDayChanges(selection, records)
  // The light flow (0) gives way to the high one, and taking back CRAMPS removes both of its
  // records (1 and 2). Yoga (3) was not touched and stays.
  expect(removed.map(({ id }) => id)).toEqual([0, 1, 2])
  expect(new Set(added)).toEqual(new Set(["MENSTRUAL_FLOW_HIGH", "HEADACHE", "ACNE"]))

  // A second press takes the high flow back, without bringing the light one back.
  press("MENSTRUATION_FLOW", "MENSTRUAL_FLOW_HIGH")
  expect(getDayChanges(selection, records).added).not.toContain("MENSTRUAL_FLOW_HIGH")
})

test("the weightiest test result is spoken about, and predictions follow a positive ovulation test", () => {
  const positive = "URINARY_PREGNANCY_TEST_POSITIVE"
  const negative = "SANGUINARY_PREGNANCY_TEST_NEGATIVE"
  // The positive result stands last in the list and still wins, so weight decides and not
  // position.
  expect(getTestResult(["OVULATION_TEST_NEGATIVE", negative, positive])).toBe("positivePregnancy")
  expect(getTestResult(["OVULATION_TEST_NEGATIVE", negative])).toBe("negativePregnancy")
  expect(getTestResult(["CRAMPS", "OVULATION_TEST_NEGATIVE"])).toBe("negativeOvulation")
  expect(getTestResult(["OVULATION_TEST_POSITIVE"])).toBeUndefined()

  const test = toRecords("OVULATION_TEST_POSITIVE")
  // Taking a positive ovulation test back counts as a change as much as adding one, while a
  // negative one doesn't.
  expect(changesOvulationTest({ added: [], removed: test })).toBe(true)
  expect(changesOvulationTest({ added: ["OVULATION_TEST_NEGATIVE"], removed: [] })).toBe(false)
})
