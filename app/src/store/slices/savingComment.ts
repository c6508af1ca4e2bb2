/*
 * Keeps comments that are still being written, one draft for each type of entry. saveComment
 * stamps the draft with the current time, and useSavingComment reads it back, hands out the
 * functions that change it and drops it once it is older than a day.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"
import { useCallback, useEffect } from "react"

import { useAppDispatch, useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

export type SavingCommentType = "breastfeeding" | "babyBottle" | "sleep"

interface Draft {
  content: string | null
  /** Milliseconds since 1970; 0 without a draft. */
  datetimeLastSaved: number
}

const DRAFT_LIFETIME = 86_400_000

/**
 * One object serves all the types; that works because Immer changes copies and never this
 * constant.
 */
const NO_DRAFT: Draft = { content: null, datetimeLastSaved: 0 }

const initialState: Record<SavingCommentType, Draft> = {
  breastfeeding: NO_DRAFT,
  babyBottle: NO_DRAFT,
  sleep: NO_DRAFT,
}

const slice = createSlice({
  name: "SavingComment",
  initialState,
  reducers: {
    saveComment: (
      state,
      { payload }: PayloadAction<{ type: SavingCommentType; comment: string }>,
    ) => {
      state[payload.type] = { content: payload.comment, datetimeLastSaved: Date.now() }
    },
    resetComment: (state, { payload }: PayloadAction<{ type: SavingCommentType }>) => {
      state[payload.type] = NO_DRAFT
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const savingComment = slice.reducer
export const SavingCommentSliceCreators = slice.actions

/** The note that is being typed on an add screen. Dropped after a day. */
export const useSavingComment = (type: SavingCommentType) => {
  const dispatch = useAppDispatch()
  const { content, datetimeLastSaved } = useAppSelector(state => state.savingComment[type])
  const reset = useCallback(() => dispatch(slice.actions.resetComment({ type })), [dispatch, type])

  // The age is checked on mount and whenever the draft changes, not by a timer, so a draft that
  // passes the day while the screen is open stays until the next check. Empty content isn't reset.
  useEffect(() => {
    if (content && Date.now() - datetimeLastSaved > DRAFT_LIFETIME) reset()
  }, [reset, content, datetimeLastSaved])

  const onSave = useCallback(
    (comment: string) => dispatch(slice.actions.saveComment({ type, comment })),
    [dispatch, type],
  )
  return { content, datetimeLastSaved, onSave, reset }
}
