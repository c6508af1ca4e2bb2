import type { CycleSymptomEntry } from "@/api/cycleSymptoms"
import { differenceInDays } from "@/domain/calendarDays"
import { type CycleData, CyclePreferencesPurpose } from "@/domain/cycle"
import {
  CYCLE_SYMPTOM_MENSTRUATION_FLOW,
  type CycleSymptomGroupKey,
  getSymptomCategory,
  SymptomsGroup,
  SymptomsTypes,
} from "@/domain/cycleSymptoms"
import type { SymptomPreferences } from "@/store/slices/symptomPreferences"

/** Which items and notes are chosen. A map, because a note can be any text. */
export type SymptomSelection = ReadonlyMap<string, boolean>

/** What is recorded of a day, chosen among all that there is. */
export const getSelection = (records: readonly CycleSymptomEntry[] = []): SymptomSelection =>
  new Map([
    ...SymptomsTypes.map(item => [item, false] as const),
    ...records.map(({ symptom }) => [symptom, true] as const),
  ])

const PERIOD_GROUPS = ["MENSTRUATION_FLOW", "PAIN"] as const
const GROUPS: Record<CyclePreferencesPurpose, readonly CycleSymptomGroupKey[]> = {
  TRACKING: ["SYMPTOMS", "SEXUAL_RELATIONS", "EMOTIONS", "VAGINAL_DISCHARGE", "TEST", "NOTES"],
  CONCEPTION: ["SEXUAL_RELATIONS", "TEST", "SYMPTOMS", "EMOTIONS", "VAGINAL_DISCHARGE", "NOTES"],
}

/** The day after the last one of a period still belongs to it here: it often goes on a little. */
const isInPeriod = (day: string, cycles: readonly CycleData[]) => {
  const cycle = cycles.find(({ startDate }) => startDate <= day)
  return !!cycle && differenceInDays(cycle.startDate, day) <= cycle.menstruationDurationInDay
}

interface GroupsOptions {
  day: string
  selection: SymptomSelection
  /** Newest first. */
  cycles: readonly CycleData[]
  purpose?: CyclePreferencesPurpose
  preferences: SymptomPreferences
  /** Only what is chosen, whatever the preferences hide. */
  selectedOnly: boolean
}

/** The groups that a day's list shows, in their order. */
export const getShownGroups = ({
  day,
  selection,
  cycles,
  purpose = CyclePreferencesPurpose.TRACKING,
  preferences,
  selectedOnly,
}: GroupsOptions): CycleSymptomGroupKey[] => {
  const hasFlow = Object.values(CYCLE_SYMPTOM_MENSTRUATION_FLOW).some(item => selection.get(item))
  const isPeriodView = selectedOnly || hasFlow || isInPeriod(day, cycles)
  const groups = [...(isPeriodView ? PERIOD_GROUPS : []), ...GROUPS[purpose]]
  if (!selectedOnly) return groups.filter(group => group === "NOTES" || preferences[group])
  return groups.filter(group =>
    group === "NOTES"
      ? getNotes(selection).length > 0
      : SymptomsGroup[group].some(item => selection.get(item)),
  )
}

/** The notes of a selection; those offered from elsewhere come first. */
export const getNotes = (selection: SymptomSelection, offered: readonly string[] = []) => [
  ...new Set([
    ...offered,
    ...[...selection.keys()].filter(symptom => getSymptomCategory(symptom) === "NOTES"),
  ]),
]

/** A note that is written like an item's key would be read back as that item. */
export const toNote = (text: string) => {
  const note = text.trim()
  return getSymptomCategory(note) === "NOTES" ? note : note.charAt(0) + note.slice(1).toLowerCase()
}
