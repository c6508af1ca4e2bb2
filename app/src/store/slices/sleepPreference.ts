import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** Whether a sleep counts for the day on which it began, or for each day with its hours there. */
export const PREFERENCE_MODE = { DAY: "DAY", HOURS: "HOURS" } as const
export type PreferenceMode = (typeof PREFERENCE_MODE)[keyof typeof PREFERENCE_MODE]

const initialState: { computeMethod: PreferenceMode } = { computeMethod: PREFERENCE_MODE.DAY }

const slice = createSlice({
  name: "sleepPreference",
  initialState,
  reducers: {
    update: (state, { payload }: PayloadAction<PreferenceMode>) => {
      state.computeMethod = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const sleepPreference = slice.reducer
export const sleepPreferenceCreators = slice.actions
