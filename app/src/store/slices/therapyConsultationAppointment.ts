/*
 * Holds the draft of a therapy booking: the shared draft's fields and reducers, plus the two
 * identifiers of the therapy. Emptying and rehydrating go through shared helpers that also receive
 * this slice's initial state, while resetAll discards the draft outright, whatever it holds.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { rehydrate } from "../persistence"
import { resetAll } from "../resetAll"
import {
  type BookingDraft,
  bookingReducers,
  EMPTY_BOOKING,
  emptyDraft,
  keepPaid,
} from "./bookingDraft"

export interface TherapyBookedAppointment extends BookingDraft {
  therapySlug: string
  therapyItemId: string
}

const initialState: TherapyBookedAppointment = {
  ...EMPTY_BOOKING,
  therapySlug: "",
  therapyItemId: "",
}

type BaseInformation = Pick<TherapyBookedAppointment, "therapySlug" | "therapyItemId" | "childId">

const slice = createSlice({
  name: "therapyConsultationAppointment",
  initialState,
  reducers: {
    ...bookingReducers,
    setBaseInformation: (state, { payload }: PayloadAction<BaseInformation>) => {
      const { therapySlug, therapyItemId, childId } = payload
      // Writes the three fields together and nothing else of the payload; a childId of undefined
      // also replaces the earlier one.
      Object.assign(state, { therapySlug, therapyItemId, childId })
    },
    resetAppointment: state => emptyDraft(state, initialState),
  },
  extraReducers: builder =>
    builder
      .addCase(resetAll, () => initialState)
      .addCase(rehydrate, state => keepPaid(state, initialState)),
})

export const therapyConsultationAppointment = slice.reducer
export const therapyAppointmentCreators = slice.actions
