import type { CycleSymptomEntry } from "@/api/cycleSymptoms"
import {
  CYCLE_SYMPTOM_TEST,
  type CycleSymptomGroupKey,
  SymptomsGroup,
} from "@/domain/cycleSymptoms"

import type { SymptomSelection } from "../symptoms/selection"

/**
 * What a press changes: it chooses a symptom, or takes the choice back. A flow and a pain exclude the
 * others of their kind.
 */
export const pressSymptom = (
  selection: SymptomSelection,
  group: CycleSymptomGroupKey,
  symptom: string,
): SymptomSelection => {
  const isSelected = !!selection.get(symptom)
  const isExclusive = group === "MENSTRUATION_FLOW" || group === "PAIN"
  const others = isExclusive && !isSelected ? SymptomsGroup[group] : []
  return new Map([...others.map(item => [item, false] as const), [symptom, !isSelected]])
}

/** What has to be written so that a day's records say what is selected. */
export const getDayChanges = (
  selection: SymptomSelection,
  records: readonly CycleSymptomEntry[] = [],
) => {
  const stored = new Set(records.map(({ symptom }) => symptom))
  return {
    removed: records.filter(({ symptom }) => !selection.get(symptom)),
    added: [...selection.keys()].filter(key => selection.get(key) && !stored.has(key)),
  }
}

export type DayChanges = ReturnType<typeof getDayChanges>

export const changesOvulationTest = ({ removed, added }: DayChanges) =>
  [...added, ...removed.map(({ symptom }) => symptom)].includes(
    CYCLE_SYMPTOM_TEST.OVULATION_TEST_POSITIVE,
  )

export type TestResult = "positivePregnancy" | "negativePregnancy" | "negativeOvulation"

/** The result that the user is spoken to about, by its weight. */
export const getTestResult = (added: readonly string[]): TestResult | undefined => {
  const has = (...tests: string[]) => tests.some(test => added.includes(test))
  const test = CYCLE_SYMPTOM_TEST
  if (has(test.SANGUINARY_PREGNANCY_TEST_POSITIVE, test.URINARY_PREGNANCY_TEST_POSITIVE))
    return "positivePregnancy"
  if (has(test.SANGUINARY_PREGNANCY_TEST_NEGATIVE, test.URINARY_PREGNANCY_TEST_NEGATIVE))
    return "negativePregnancy"
  return has(test.OVULATION_TEST_NEGATIVE) ? "negativeOvulation" : undefined
}
