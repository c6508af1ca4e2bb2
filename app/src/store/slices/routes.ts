/*
 * Remembers the current route and the one before it, until resetAll clears both.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export interface RoutesState {
  currentRoute?: string
  previousRoute?: string
}

const initialState: RoutesState = {}

const slice = createSlice({
  name: "routes",
  initialState,
  reducers: {
    // Repeats aren't filtered: setting the same route twice makes previousRoute equal to
    // currentRoute.
    setCurrentRoute: (state, { payload }: PayloadAction<string>) => ({
      previousRoute: state.currentRoute,
      currentRoute: payload,
    }),
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const routes = slice.reducer
export const routeCreators = slice.actions
