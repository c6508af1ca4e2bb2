/*
 * Keeps the latest contraction session and the time of its last save, to decide whether the next
 * contraction still belongs to it. Nothing expires by itself: checkSession has to run before the
 * session is relied on.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import type { ContractionSession } from "@/domain/contractions"

import { resetAll } from "../resetAll"

export interface LastContractionState {
  /** The session that the next contraction joins. */
  contractionSession: ContractionSession | null
  timestamp: number | null
}

/**
 * One hour in milliseconds, with the limit itself included.
 */
const SESSION_DURATION = 3_600_000

const initialState: LastContractionState = { contractionSession: null, timestamp: null }

const slice = createSlice({
  name: "lastContraction",
  initialState,
  reducers: {
    // Each save restarts the hour: saved at 10:00 and again at 10:50, a session stays open until
    // 11:50.
    saveSession: (_, { payload }: PayloadAction<ContractionSession>) => ({
      contractionSession: payload,
      timestamp: Date.now(),
    }),
    /** Closes a session an hour after its last contraction. */
    checkSession: ({ contractionSession, timestamp }) =>
      contractionSession && timestamp !== null && Date.now() - timestamp <= SESSION_DURATION
        ? undefined
        : initialState,
    reset: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const lastContraction = slice.reducer
export const lastContractionCreators = slice.actions
