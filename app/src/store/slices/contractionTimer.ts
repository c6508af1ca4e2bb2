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

const slice = createSlice({
  name: "contractionTimer",
  initialState,
  reducers: {
    play: ({ start, lastPaused }): ContractionTimerState => {
      const clock = Date.now()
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
