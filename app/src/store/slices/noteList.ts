/*
 * Builds slices that each keep a list of labels. The given name prefixes the action types, so two
 * lists don't react to each other's actions, while resetAll empties them all.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

const initialState: { list: string[] } = { list: [] }

/** A slice of the user's own labels, in the order added, without duplicates. */
export const createNoteList = <Name extends string>(name: Name) =>
  createSlice({
    name,
    initialState,
    reducers: {
      // Labels are compared exactly, so "Nausea" and "nausea" can both be in the list.
      add: (state, { payload }: PayloadAction<string>) => {
        if (!state.list.includes(payload)) state.list.push(payload)
      },
      remove: (state, { payload }: PayloadAction<string[]>) => {
        state.list = state.list.filter(label => !payload.includes(label))
      },
    },
    extraReducers: builder => builder.addCase(resetAll, () => initialState),
  })
