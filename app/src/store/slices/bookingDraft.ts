import type { PayloadAction } from "@reduxjs/toolkit"

/** A card payment for which no consultation is booked yet. */
export interface PaidIntent {
  id: string
  categoryId: number
}

/** The fields of every kind of consultation. */
export interface BookingDraft {
  categoryId: number
  childId: number
  startDate: string
  endDate: string
  reason: string
  phoneOnly: boolean
  /** Addresses of uploaded pictures. */
  files: string[]
  paidIntent: PaidIntent | null
}

export const EMPTY_BOOKING: BookingDraft = {
  categoryId: 0,
  childId: 0,
  startDate: "",
  endDate: "",
  reason: "",
  phoneOnly: false,
  files: [],
  paidIntent: null,
}

/** Clears a draft at the start of the app, unless it has been paid for. */
export const keepPaid = <Draft extends BookingDraft>(draft: Draft, initial: Draft) =>
  draft.paidIntent ? draft : initial

export const bookingReducers = {
  setCategoryId: (state: BookingDraft, { payload }: PayloadAction<number>) => {
    state.categoryId = payload
  },
  setPhoneOnly: (state: BookingDraft, { payload }: PayloadAction<boolean>) => {
    state.phoneOnly = payload
  },
  setSchedule: (
    state: BookingDraft,
    { payload }: PayloadAction<{ startDate: string; endDate: string }>,
  ) => {
    state.startDate = payload.startDate
    state.endDate = payload.endDate
  },
  setReason: (state: BookingDraft, { payload }: PayloadAction<string>) => {
    state.reason = payload.trim()
  },
  addFile: (state: BookingDraft, { payload }: PayloadAction<string>) => {
    state.files.push(payload)
  },
  setPaidIntent: (state: BookingDraft, { payload }: PayloadAction<PaidIntent | null>) => {
    state.paidIntent = payload
  },
  removeFile: (state: BookingDraft, { payload }: PayloadAction<string>) => {
    state.files = state.files.filter(file => file !== payload)
  },
}
