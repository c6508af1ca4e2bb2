/*
 * Holds a single number that each setHeight replaces outright and that resetAll puts back to 0.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

const slice = createSlice({
  name: "tabBarHeight",
  initialState: 0,
  reducers: { setHeight: (_, { payload }: PayloadAction<number>) => payload },
  extraReducers: builder => builder.addCase(resetAll, () => 0),
})

export const tabBarHeight = slice.reducer
export const tabBarHeightCreators = slice.actions
