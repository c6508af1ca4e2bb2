/*
 * Keeps a single flag, false at first, with no case for resetAll, so that action doesn't clear it.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

const slice = createSlice({
  name: "hasLoggedOnce",
  initialState: { value: false },
  reducers: {
    setValue: (state, { payload }: PayloadAction<boolean>) => {
      state.value = payload
    },
  },
})

export const hasLoggedOnce = slice.reducer
export const hasLoggedOnceCreators = slice.actions
