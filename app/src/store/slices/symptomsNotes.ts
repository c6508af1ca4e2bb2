/*
 * Keeps a list of distinct texts: a new one goes to the end, several can leave at once, and
 * resetAll empties the list like the slice's own reset.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** The user's own texts for cycle symptoms, in the order added. */
const initialState: { data: string[] } = { data: [] }

const slice = createSlice({
  name: "symptomsNotes",
  initialState,
  reducers: {
    add: (state, { payload }: PayloadAction<string>) => {
      // Compares exactly, so "Cramp" and "cramp" are two entries.
      if (!state.data.includes(payload)) state.data.push(payload)
    },
    remove: (state, { payload }: PayloadAction<string[]>) => {
      state.data = state.data.filter(text => !payload.includes(text))
    },
    reset: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const symptomsNotes = slice.reducer
export const symptomsNotesCreators = slice.actions
