/*
 * Remembers which pregnancy wraps were seen, as a record keyed by id, with one hook to mark a wrap
 * and one to ask about it. Other types aren't recorded and read as unseen.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback } from "react"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

const PREGNANCY_WRAP = "pregnancy-wrap"

interface Wrap {
  type: string
  id: string | number
}

/**
 * Object keys are strings, so the ids 7 and "7" are the same wrap.
 */
const initialState: { pregnancyWrap: Record<string, true> } = { pregnancyWrap: {} }

const slice = createSlice({
  name: "trackSeenWraps",
  initialState,
  reducers: {
    set: (state, { payload }: PayloadAction<Wrap>) => {
      if (payload.type === PREGNANCY_WRAP) state.pregnancyWrap[payload.id] = true
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const trackSeenWraps = slice.reducer

export const useSetSeenWrap = () => {
  const dispatch = useAppDispatch()
  return useCallback((wrap: Wrap) => dispatch(slice.actions.set(wrap)), [dispatch])
}

export const useIsWrapSeen = ({ type, id }: Wrap) =>
  useAppSelector(state => type === PREGNANCY_WRAP && !!state.trackSeenWraps.pregnancyWrap[id])
