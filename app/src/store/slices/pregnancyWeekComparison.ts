/*
 * Remembers whether the baby's size is compared with a fruit or an animal. It starts with the
 * fruit, and toggle swaps the two. There is no case for resetAll, so the choice outlives it.
 */
import { createSlice } from "@reduxjs/toolkit"

/** What the baby's size is compared with. */
export const COMPARISON = { FRUIT: "fruit", ANIMAL: "animal" } as const
export type Comparison = (typeof COMPARISON)[keyof typeof COMPARISON]

const initialState: { comparison: Comparison } = { comparison: COMPARISON.FRUIT }

const slice = createSlice({
  name: "pregnancyWeekComparison",
  initialState,
  reducers: {
    toggle: state => {
      state.comparison =
        state.comparison === COMPARISON.FRUIT ? COMPARISON.ANIMAL : COMPARISON.FRUIT
    },
  },
})

export const pregnancyWeekComparison = slice.reducer
export const pregnancyWeekComparisonActions = slice.actions
