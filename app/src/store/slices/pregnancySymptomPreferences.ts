/*
 * Stores which groups of pregnancy symptoms are shown. Every group starts as shown, set changes
 * one at a time, and the last hook turns the flags into the list of visible groups.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback, useMemo } from "react"

import { PregnancySymptomGroup } from "@/domain/symptomVocabulary"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

const GROUPS = Object.values(PregnancySymptomGroup)

/** True shows a section; one that is missing is hidden. */
const initialState: Partial<Record<PregnancySymptomGroup, boolean>> = Object.fromEntries(
  GROUPS.map(group => [group, true]),
)

const slice = createSlice({
  name: "pregnancySymptomPreferences",
  initialState,
  reducers: {
    set: (state, { payload }: PayloadAction<{ group: PregnancySymptomGroup; value: boolean }>) => {
      state[payload.group] = payload.value
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const pregnancySymptomPreferences = slice.reducer

export const useSetPregnancySymptomPreferences = () => {
  const dispatch = useAppDispatch()
  return useCallback(
    (preference: { group: PregnancySymptomGroup; value: boolean }) =>
      dispatch(slice.actions.set(preference)),
    [dispatch],
  )
}

export const useVisiblePregnancySymptomGroups = () => {
  const preferences = useAppSelector(state => state.pregnancySymptomPreferences)
  // The filter runs here and not in the selector, because it makes a new array each time and would
  // make the component render after every store change. Starting from GROUPS keeps the enum's
  // order, whatever order the flags were set in.
  return useMemo(() => GROUPS.filter(group => preferences[group]), [preferences])
}
