/*
 * Remembers when the content card of each tracker was dismissed and hides it for a limited time,
 * after which it may show again without any change to the store.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback } from "react"

import { addUnit } from "@/domain/dates"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

const DISMISSAL_DAYS = 14

/** When each tracker's content card was last dismissed; 0 for never. */
const initialState = { meal: 0, diaper: 0, diversification: 0, growth: 0, sleep: 0 }

export type DismissibleContentCard = keyof typeof initialState

const slice = createSlice({
  name: "dismissedContentCard",
  initialState,
  reducers: {
    dismissCard: (state, { payload }: PayloadAction<DismissibleContentCard>) => {
      state[payload] = Date.now()
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const dismissedContentCard = slice.reducer
export const dismisseContentCardCreators = slice.actions

/**
 * True if the dismissal is less than 14 days old: 13 days ago gives true, 15 days ago false, and
 * the initial 0 is long past. The clock is read when the selector runs, so the end of the period
 * doesn't cause a render by itself.
 */
export const useHasDismissed = (kind: DismissibleContentCard) =>
  useAppSelector(
    state =>
      state.dismissedContentCard[kind] > addUnit(Date.now(), -DISMISSAL_DAYS, "days").valueOf(),
  )

export const useDismiss = (kind: DismissibleContentCard) => {
  const dispatch = useAppDispatch()
  return useCallback(() => dispatch(slice.actions.dismissCard(kind)), [dispatch, kind])
}
