/*
 * Holds the draft of a consultation by appointment: the shared booking fields and reducers, with a
 * price and a setter for the child added.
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

export interface BookedAppointment extends BookingDraft {
  /** In euros. */
  price: number
}

const initialState: BookedAppointment = { ...EMPTY_BOOKING, price: 0 }

const slice = createSlice({
  name: "bookedAppointment",
  initialState,
  reducers: {
    ...bookingReducers,
    setPrice: (state, { payload }: PayloadAction<number>) => {
      state.price = payload
    },
    setChildId: (state, { payload }: PayloadAction<number>) => {
      state.childId = payload
    },
    // Clears the price and the booking fields but carries over payments that have no booking yet.
    resetAppointment: state => emptyDraft(state, initialState),
  },
  // A reset at sign-out drops even paid drafts, whereas restoring the saved state keeps a draft
  // whole if it has a paidIntent.
  extraReducers: builder =>
    builder
      .addCase(resetAll, () => initialState)
      .addCase(rehydrate, state => keepPaid(state, initialState)),
})

export const consultationAppointment = slice.reducer
export const appointmentCreators = slice.actions
