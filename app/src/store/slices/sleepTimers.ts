/*
 * Keeps one sleep timer record for each child; a child without a key has no timer. The reducers
 * read the clock and leave the working out of the records to the chronometer functions.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import {
  type ChronometerRecord,
  holdsTime,
  pause,
  playRecord,
  withoutSaved,
} from "@/domain/chronometer"

import { resetAll } from "../resetAll"

interface Address {
  childId: number
}

const initialState: Record<number, ChronometerRecord> = {}

const slice = createSlice({
  name: "sleepTimers",
  initialState,
  reducers: {
    play: (state, { payload: { childId } }: PayloadAction<Address>) => {
      state[childId] = playRecord(state[childId], Date.now())
    },
    pause: (state, { payload: { childId } }: PayloadAction<Address>) => {
      // A child without a record is skipped, so pausing never creates one.
      if (state[childId]) Object.assign(state[childId], pause(Date.now()))
    },
    reset: (state, { payload: { childId } }: PayloadAction<Address>) => {
      delete state[childId]
    },
    /** The time that a record held has been saved. */
    settle: (
      state,
      { payload: { childId, saved } }: PayloadAction<Address & { saved: ChronometerRecord }>,
    ) => {
      // What withoutSaved leaves becomes the record. With nothing left the key is deleted, so the
      // child looks like one whose timer never started.
      const rest = withoutSaved(state[childId], saved)
      if (rest) state[childId] = rest
      else delete state[childId]
    },
    setNow: (state, { payload: { childId } }: PayloadAction<Address>) => {
      if (state[childId]) state[childId].now = Date.now()
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const sleepTimers = slice.reducer
export const sleepTimerCreators = slice.actions

/**
 * Names only the part of the state that the selector reads, so this module needs no type from the
 * store.
 */
interface SleepTimersState {
  sleepTimers: typeof initialState
}

export const selectHasCurrentSleep = ({ sleepTimers }: SleepTimersState, childId: number) =>
  holdsTime(sleepTimers[childId])
