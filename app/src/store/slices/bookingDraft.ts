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
  /** Paid before that one, for other categories, and not booked yet either. */
  paidBefore?: PaidIntent[]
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

/** What is paid and not booked yet outlasts the booking of another consultation. */
export const emptyDraft = <Draft extends BookingDraft>(
  { paidIntent, paidBefore }: Draft,
  initial: Draft,
): Draft => ({ ...initial, paidIntent, paidBefore })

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
    const { paidIntent, paidBefore = [] } = state
    const others = paidBefore.filter(({ id }) => id !== payload?.id)
    if (payload && paidIntent && paidIntent.id !== payload.id) others.push(paidIntent)
    state.paidIntent = payload ?? others.pop() ?? null
    state.paidBefore = others
  },
  removeFile: (state: BookingDraft, { payload }: PayloadAction<string>) => {
    state.files = state.files.filter(file => file !== payload)
  },
}
