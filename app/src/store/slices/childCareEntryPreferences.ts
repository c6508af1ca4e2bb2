/*
 * Stores which child care sections the user has hidden, and gives components a hook to change one
 * section and a hook that lists those to show. Just the exceptions need an entry, so a new group
 * is visible by default.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback, useMemo } from "react"

import { ChildCareEntryGroup } from "@/domain/careVocabulary"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

/** True hides a section; one that is missing is shown. */
const initialState: { deactivatedGroups: Partial<Record<ChildCareEntryGroup, boolean>> } = {
  deactivatedGroups: {},
}

const slice = createSlice({
  name: "childCareEntryPreferences",
  initialState,
  reducers: {
    set: (
      state,
      { payload }: PayloadAction<{ group: ChildCareEntryGroup; deactivated: boolean }>,
    ) => {
      // Showing a section again stores false, which counts the same as no entry.
      state.deactivatedGroups[payload.group] = payload.deactivated
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const childCareEntryPreferences = slice.reducer

export const useSetChildCareEntryPreferences = () => {
  const dispatch = useAppDispatch()
  return useCallback(
    (preference: { group: ChildCareEntryGroup; deactivated: boolean }) =>
      dispatch(slice.actions.set(preference)),
    [dispatch],
  )
}

/**
 * The groups keep the order of ChildCareEntryGroup. The memo returns the same array until the
 * record of hidden groups changes, so it can serve as a dependency.
 */
export const useVisibleChildCareEntryGroups = () => {
  const deactivated = useAppSelector(state => state.childCareEntryPreferences.deactivatedGroups)
  return useMemo(
    () => Object.values(ChildCareEntryGroup).filter(group => !deactivated[group]),
    [deactivated],
  )
}
