import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import type { HideableCycleSymptomGroup } from "@/domain/cycleSymptoms"

export type SymptomPreferences = Record<HideableCycleSymptomGroup, boolean>

/** The groups of cycle symptoms that are shown, in the order of the preferences sheet. */
const initialState: SymptomPreferences = {
  SYMPTOMS: true,
  SEXUAL_RELATIONS: true,
  EMOTIONS: true,
  VAGINAL_DISCHARGE: true,
  TEST: true,
  MENSTRUATION_FLOW: true,
  PAIN: true,
}

const slice = createSlice({
  name: "symptomsPreference",
  initialState,
  reducers: {
    setPreferences: (_, { payload }: PayloadAction<SymptomPreferences>) => payload,
    reset: () => initialState,
  },
})

export const symptomPreferences = slice.reducer
export const symptomsPreferenceCreators = slice.actions
