import { type CyclePreferences, CyclePreferencesPurpose } from "@/domain/cycle"

import { type ConceptionTrials, conceptionTrialsStartDate } from "./conceptionTrials"

/** What a screen offers of the preferences, as the user has set it there. */
export type EditedPreferences = Pick<
  CyclePreferences,
  "purpose" | "mode" | "initialCycleDuration" | "defaultMenstruationDuration"
> & { conceptionTrials: ConceptionTrials }

const PLAIN_FIELDS = [
  "purpose",
  "mode",
  "initialCycleDuration",
  "defaultMenstruationDuration",
] as const

/** The fields that differ from the stored ones, as the service takes them. */
export const getPreferenceChanges = (
  { conceptionTrials, ...edited }: EditedPreferences,
  stored: CyclePreferences,
  t: (key: string) => string,
): Partial<CyclePreferences> => {
  const changes: Partial<CyclePreferences> = Object.fromEntries(
    PLAIN_FIELDS.filter(field => edited[field] && edited[field] !== stored[field]).map(field => [
      field,
      edited[field],
    ]),
  )
  if (changes.purpose === CyclePreferencesPurpose.TRACKING)
    return { ...changes, conceptionTrialsStartDate: null }

  const isTrying = edited.purpose === CyclePreferencesPurpose.CONCEPTION
  const known = conceptionTrialsStartDate.toValue(stored.conceptionTrialsStartDate, t)
  if (!isTrying || conceptionTrials === null || conceptionTrials === known) return changes
  return {
    ...changes,
    conceptionTrialsStartDate: conceptionTrialsStartDate.fromValue(conceptionTrials, t),
  }
}

/** Whoever tries to conceive also tells for how long. */
export const isComplete = ({ purpose, conceptionTrials }: EditedPreferences) =>
  !!purpose && (purpose !== CyclePreferencesPurpose.CONCEPTION || conceptionTrials !== null)
