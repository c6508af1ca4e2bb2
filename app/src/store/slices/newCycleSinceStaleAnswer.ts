/*
 * Records when the user last answered the question about a stale cycle and tells whether that
 * answer still counts. One hook writes the time, the other compares it with the clock.
 */
import { createSlice } from "@reduxjs/toolkit"
import { useCallback } from "react"

import { STALE_CYCLE_ANSWER_VALIDITY_DURATION_DAYS } from "@/domain/cycle"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

const ANSWER_VALIDITY = STALE_CYCLE_ANSWER_VALIDITY_DURATION_DAYS * 86_400_000

const initialState = { lastAnswerTimestamp: 0 }

const slice = createSlice({
  name: "newCycleSinceStaleAnswer",
  initialState,
  reducers: {
    answer: state => {
      state.lastAnswerTimestamp = Date.now()
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const newCycleSinceStaleAnswer = slice.reducer

export const useAnswerNewCycleSinceStale = () => {
  const dispatch = useAppDispatch()
  return useCallback(() => dispatch(slice.actions.answer()), [dispatch])
}

/**
 * The initial 0 stands for 1970, far longer ago than a validity counted in days, so no answer
 * reads as false. The clock is read only when the selector runs.
 */
export const useHasAnsweredNewCycleSinceStaleRecently = () =>
  useAppSelector(
    state => Date.now() - state.newCycleSinceStaleAnswer.lastAnswerTimestamp < ANSWER_VALIDITY,
  )
