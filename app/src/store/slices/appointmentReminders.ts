import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** For when this phone was asked to remind of each appointment, in ms since 1970. */
const initialState: Record<string, number> = {}

const slice = createSlice({
  name: "appointmentReminders",
  initialState,
  reducers: {
    setTimes: (_, { payload }: PayloadAction<Record<string, number>>) => payload,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const appointmentReminders = slice.reducer
export const appointmentReminderCreators = slice.actions
