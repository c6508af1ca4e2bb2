/*
 * Runs a separate chronometer for each child and side, so left and right can hold time
 * independently. The reducers read the clock themselves and leave the calculation to the
 * chronometer functions; callers just name the child and the side.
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

export type BreastSide = "left" | "right"

type ChildTimers = Partial<Record<BreastSide, ChronometerRecord>>

interface Address {
  childId: number
  side: BreastSide
}

const initialState: Record<number, ChildTimers> = {}

const slice = createSlice({
  name: "breastfeedTimer",
  initialState,
  reducers: {
    play: (state, { payload: { childId, side } }: PayloadAction<Address>) => {
      // The child's entry must exist before a side is read or set on it. The side itself may still
      // be missing: playRecord then gets undefined.
      state[childId] ??= {}
      state[childId][side] = playRecord(state[childId][side], Date.now())
    },
    pause: (state, { payload: { childId, side } }: PayloadAction<Address>) => {
      const timer = state[childId]?.[side]
      // Merged into the record, so fields that pause() doesn't return are kept. Without a record
      // nothing happens.
      if (timer) Object.assign(timer, pause(Date.now()))
    },
    reset: (state, { payload: { childId, side } }: PayloadAction<Address>) => {
      delete state[childId]?.[side]
    },
    /** The time that a side's record held has been saved. */
    settle: (
      state,
      { payload: { childId, side, saved } }: PayloadAction<Address & { saved: ChronometerRecord }>,
    ) => {
      // Works on the record now in the store, not on the saved copy alone, so that what the save
      // didn't cover can stay. If nothing is left, the side is removed.
      const rest = withoutSaved(state[childId]?.[side], saved)
      if (rest) state[childId] = { ...state[childId], [side]: rest }
      else delete state[childId]?.[side]
    },
    setNow: (state, { payload: { childId, side } }: PayloadAction<Address>) => {
      const timer = state[childId]?.[side]
      if (timer) timer.now = Date.now()
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const breastfeedTimers = slice.reducer
export const breastfeedTimerCreators = slice.actions

interface BreastfeedTimersState {
  breastfeedTimers: typeof initialState
}

export const selectHasCurrentBreastfeed = (
  { breastfeedTimers }: BreastfeedTimersState,
  childId: number,
) => holdsTime(breastfeedTimers[childId]?.left) || holdsTime(breastfeedTimers[childId]?.right)
