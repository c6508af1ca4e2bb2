import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** What was known last: the home has the cycle's place from the start, before its records are read. */
const initialState: { isMember?: boolean } = {}

const slice = createSlice({
  name: "homeCycle",
  initialState,
  reducers: {
    setIsMember: (state, { payload }: PayloadAction<boolean>) => {
      state.isMember = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const homeCycle = slice.reducer
export const homeCycleActions = slice.actions
