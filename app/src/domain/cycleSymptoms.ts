/**
 * Names the groups that cycle symptoms are sorted into; the types below derive from this object,
 * so a group added here widens them too.
 */
export const CYCLE_SYMPTOM_GROUP_KEY = {
  TEST: "TEST",
  MENSTRUATION_FLOW: "MENSTRUATION_FLOW",
  PAIN: "PAIN",
  SEXUAL_RELATIONS: "SEXUAL_RELATIONS",
  EMOTIONS: "EMOTIONS",
  SYMPTOMS: "SYMPTOMS",
  VAGINAL_DISCHARGE: "VAGINAL_DISCHARGE",
  NOTES: "NOTES",
} as const
export type CycleSymptomGroupKey =
  (typeof CYCLE_SYMPTOM_GROUP_KEY)[keyof typeof CYCLE_SYMPTOM_GROUP_KEY]

/** The user's own notes always show. */
export type HideableCycleSymptomGroup = Exclude<CycleSymptomGroupKey, "NOTES">
