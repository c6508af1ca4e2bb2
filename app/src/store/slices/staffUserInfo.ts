/*
 * Keeps the professionals of the chat so that they can be looked up by id; resetAll empties it.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** A professional of the chat. */
export interface StaffUser {
  id: number
  name?: string
  avatar?: string
  profession?: string
  description?: string
}

/** The key is "staffUser-" and the professional's id. */
export type StaffUserInfoState = Record<string, StaffUser>

const initialState: StaffUserInfoState = {}

const slice = createSlice({
  name: "staffUserInfo",
  initialState,
  reducers: {
    // An entry is replaced whole, not merged: a later one without an avatar removes the avatar
    // stored before. Professionals missing from the payload stay.
    add: (state, { payload }: PayloadAction<StaffUser[]>) => {
      for (const staffUser of payload) state[`staffUser-${staffUser.id}`] = staffUser
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const staffUserInfo = slice.reducer
export const staffUserInfoCreators = slice.actions
