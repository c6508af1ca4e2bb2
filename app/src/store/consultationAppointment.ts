/*
 * Holds the draft of one appointment while it is put together: each action fills in a part, and
 * both resetAppointment and the store-wide resetAll bring back the empty draft.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "./resetAll"

export interface BookedAppointment {
  categoryId: number
  childId: number
  startDate: string
  endDate: string
  reason: string
  phoneOnly: boolean
  /** Addresses of uploaded pictures. */
  files: string[]
  /** In euros. */
  price: number
}

const initialState: BookedAppointment = {
  categoryId: 0,
  childId: 0,
  startDate: "",
  endDate: "",
  reason: "",
  phoneOnly: false,
  files: [],
  price: 0,
}

const slice = createSlice({
  name: "bookedAppointment",
  initialState,
  reducers: {
    setCategoryId: (state, { payload }: PayloadAction<number>) => {
      state.categoryId = payload
    },
    setPrice: (state, { payload }: PayloadAction<number>) => {
      state.price = payload
    },
    setChildId: (state, { payload }: PayloadAction<number>) => {
      state.childId = payload
    },
    setPhoneOnly: (state, { payload }: PayloadAction<boolean>) => {
      state.phoneOnly = payload
    },
    // Start and end change in one action, so no reader sees a new start with an old end.
    setSchedule: (state, { payload }: PayloadAction<{ startDate: string; endDate: string }>) => {
      state.startDate = payload.startDate
      state.endDate = payload.endDate
    },
    // A reason of nothing but spaces is stored as an empty text.
    setReason: (state, { payload }: PayloadAction<string>) => {
      state.reason = payload.trim()
    },
    // The same address can be added twice; removeFile then takes out both.
    addFile: (state, { payload }: PayloadAction<string>) => {
      state.files.push(payload)
    },
    removeFile: (state, { payload }: PayloadAction<string>) => {
      state.files = state.files.filter(file => file !== payload)
    },
    // Returning a value replaces the whole state, so a field added to initialState is reset as
    // well.
    resetAppointment: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const consultationAppointment = slice.reducer
export const appointmentCreators = slice.actions
