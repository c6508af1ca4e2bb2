/*
 * Remembers for each tool whether its introduction has been shown, and offers hooks to read and
 * set this. Marks are only added one by one; the reset at sign-out removes them together.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback } from "react"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

/** The tools whose introduction has been shown. */
const initialState: Record<string, boolean> = {}

const slice = createSlice({
  name: "hasOnboardedTool",
  initialState,
  reducers: {
    setHasOnboardedTool: (state, { payload }: PayloadAction<string>) => {
      state[payload] = true
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const hasOnboardedTool = slice.reducer
export const { setHasOnboardedTool } = slice.actions

/**
 * A tool without an entry gives undefined, which the comparison turns into false.
 */
export const useHasOnboardedTool = (tool: string) =>
  useAppSelector(state => state.hasOnboardedTool[tool] === true)

export const useSetHasOnboardedTool = () => {
  const dispatch = useAppDispatch()
  return useCallback((tool: string) => dispatch(setHasOnboardedTool(tool)), [dispatch])
}
