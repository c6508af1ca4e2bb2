import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** Where the recordings of the programmes were left, in seconds, by their ids. */
const initialState: Record<string, number> = {}

const slice = createSlice({
  name: "recordingPlaces",
  initialState,
  reducers: {
    keep: (state, { payload }: PayloadAction<{ id: number | string; position: number }>) => {
      if (payload.position) state[payload.id] = payload.position
      else delete state[payload.id]
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const recordingPlaces = slice.reducer
export const recordingPlacesCreators = slice.actions
