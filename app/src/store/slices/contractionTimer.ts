/*
 * Times one contraction at a time. Opening continues a recent one or starts afresh, play and pause
 * go through the shared chronometer functions, and setNow records the current time while it runs.
 */
import { createSlice } from "@reduxjs/toolkit"

import { pause, play } from "@/domain/chronometer"

import { resetAll } from "../resetAll"

export interface ContractionTimerState {
  start: number | null
  isRunning: boolean | null
  lastPaused: number | null
  now: number | null
}

const initialState: ContractionTimerState = {
  start: null,
  isRunning: null,
  lastPaused: null,
  now: null,
}

/**
 * One hour in milliseconds. The distance counts in both directions: a start 10 minutes ahead of
 * the clock, as after setting it back, still counts, but one exactly an hour away doesn't.
 */
const LONGEST_INTERRUPTION = 3_600_000

/**
 * Whether a contraction is being timed, also after a restart. One that began too long ago doesn't
 * count.
 */
export const isBeingTimed = ({ start }: ContractionTimerState) =>
  start !== null && Math.abs(Date.now() - start) < LONGEST_INTERRUPTION

/**
 * A single clock reading serves as start and as present, so the two can't differ.
 */
const start = (): ContractionTimerState => {
  const clock = Date.now()
  return play({ start: clock, lastPaused: null }, clock)
}

const slice = createSlice({
  name: "contractionTimer",
  initialState,
  reducers: {
    /** Continues the contraction that is being timed, or starts one. */
    open: state => (isBeingTimed(state) ? undefined : start()),
    play: ({ start, lastPaused }): ContractionTimerState => {
      const clock = Date.now()
      // An existing start is kept on resuming; without one, the contraction starts now.
      return play({ start: start ?? clock, lastPaused }, clock)
    },
    pause: state => {
      Object.assign(state, pause(Date.now()))
    },
    setNow: state => {
      state.now = Date.now()
    },
    reset: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const contractionTimer = slice.reducer
export const contractionTimerCreators = slice.actions
