/*
 * Holds the draft of one therapy appointment while separate actions fill it in. Each setter writes
 * fields that no other setter touches, so they can be dispatched in any order. The slice's own
 * reset and the shared `resetAll` both replace the whole draft with the same initial state.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import type { BookedAppointment } from "./consultationAppointment"
import { resetAll } from "./resetAll"

export interface TherapyBookedAppointment extends Omit<BookedAppointment, "price"> {
  therapySlug: string
  therapyItemId: string
}

const initialState: TherapyBookedAppointment = {
  categoryId: 0,
  childId: 0,
  startDate: "",
  endDate: "",
  reason: "",
  phoneOnly: false,
  files: [],
  therapySlug: "",
  therapyItemId: "",
}

type BaseInformation = Pick<TherapyBookedAppointment, "therapySlug" | "therapyItemId" | "childId">

const slice = createSlice({
  name: "therapyConsultationAppointment",
  initialState,
  reducers: {
    setBaseInformation: (state, { payload }: PayloadAction<BaseInformation>) => {
      // Picking the three fields keeps extra properties of a wider object out of the state; the
      // rest of the draft stays as it was.
      const { therapySlug, therapyItemId, childId } = payload
      Object.assign(state, { therapySlug, therapyItemId, childId })
    },
    setCategoryId: (state, { payload }: PayloadAction<number>) => {
      state.categoryId = payload
    },
    setPhoneOnly: (state, { payload }: PayloadAction<boolean>) => {
      state.phoneOnly = payload
    },
    setSchedule: (state, { payload }: PayloadAction<{ startDate: string; endDate: string }>) => {
      state.startDate = payload.startDate
      state.endDate = payload.endDate
    },
    // A reason made of blanks alone is stored as "", the same as no reason.
    setReason: (state, { payload }: PayloadAction<string>) => {
      state.reason = payload.trim()
    },
    addFile: (state, { payload }: PayloadAction<string>) => {
      state.files.push(payload)
    },
    // Drops every entry equal to the payload, so a text added twice disappears completely.
    removeFile: (state, { payload }: PayloadAction<string>) => {
      state.files = state.files.filter(file => file !== payload)
    },
    resetAppointment: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const therapyConsultationAppointment = slice.reducer
export const therapyAppointmentCreators = slice.actions
