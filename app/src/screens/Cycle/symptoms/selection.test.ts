/*
 * Checks which groups a day shows and how notes are told apart from items. The helpers supply a
 * single cycle with a period of five days and preferences that hide nothing, so each case states
 * just what differs.
 */
import { CyclePreferencesPurpose } from "@/domain/cycle"

import { getNotes, getSelection, getShownGroups, toNote } from "./selection"

const cycle = {
  id: 1,
  appUserId: 1,
  startDate: "2024-03-01",
  durationInDay: 28,
  menstruationDurationInDay: 5,
}
const ALL = {
  SYMPTOMS: true,
  SEXUAL_RELATIONS: true,
  EMOTIONS: true,
  VAGINAL_DISCHARGE: true,
  TEST: true,
  MENSTRUATION_FLOW: true,
  PAIN: true,
}

const select = (...symptoms: string[]) =>
  getSelection(symptoms.map((symptom, id) => ({ id, appUserId: 1, date: "", symptom })))

const getGroups = (day: string, options: Partial<Parameters<typeof getShownGroups>[0]> = {}) =>
  getShownGroups({
    day,
    selection: select(),
    cycles: [cycle],
    preferences: ALL,
    selectedOnly: false,
    ...options,
  })

test("the groups follow the period, the goal and what the user hides", () => {
  const flow = ["MENSTRUATION_FLOW", "PAIN"]
  // March 6 is five days after the start, and 5 <= 5 still counts as the period. March 7 makes six
  // and falls out.
  expect(getGroups("2024-03-06").slice(0, 3)).toEqual([...flow, "SYMPTOMS"])
  expect(getGroups("2024-03-07")[0]).toBe("SYMPTOMS")
  // Lies before the start of the only cycle, so none is found.
  expect(getGroups("2024-02-01")[0]).toBe("SYMPTOMS")
  expect(getGroups("2024-03-20", { selection: select("MENSTRUAL_FLOW_LIGHT") })[0]).toBe(flow[0])
  expect(getGroups("2024-03-20", { purpose: CyclePreferencesPurpose.CONCEPTION })).toEqual([
    "SEXUAL_RELATIONS",
    "TEST",
    "SYMPTOMS",
    "EMOTIONS",
    "VAGINAL_DISCHARGE",
    "NOTES",
  ])

  const preferences = { ...ALL, EMOTIONS: false }
  expect(getGroups("2024-03-20", { preferences })).not.toContain("EMOTIONS")
  // HAPPY brings back the hidden EMOTIONS, as chosen items outrank the preferences. "constructor"
  // is a property name that plain objects inherit, yet it has to count as a note.
  const selection = select("HAPPY", "constructor")
  expect(getGroups("2024-03-20", { preferences, selection, selectedOnly: true })).toEqual([
    "EMOTIONS",
    "NOTES",
  ])
})

test("notes are any texts, but none is taken for an item", () => {
  expect(getNotes(select("WELL", "constructor", "Yoga"), ["Yoga", "Tea"])).toEqual([
    "Yoga",
    "Tea",
    "constructor",
  ])
  // "HAPPY" is an item's key, so its case is changed.
  expect([" Long walk ", "HAPPY", "  "].map(toNote)).toEqual(["Long walk", "Happy", ""])
})
