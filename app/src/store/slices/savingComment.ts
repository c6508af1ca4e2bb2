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

const NO_DRAFT: Draft = { content: null, datetimeLastSaved: 0 }

interface Address {
  type: SavingCommentType
  childId: number
}

const keyOf = ({ type, childId }: Address) => `${type}-${childId}`

/** By child and tracker. */
const initialState: Record<string, Draft> = {}

const slice = createSlice({
  name: "SavingComment",
  initialState,
  reducers: {
    saveComment: (state, { payload }: PayloadAction<Address & { comment: string }>) => {
      const now = Date.now()
      for (const [key, { datetimeLastSaved }] of Object.entries(state))
        if (now - datetimeLastSaved > DRAFT_LIFETIME) delete state[key]
      state[keyOf(payload)] = { content: payload.comment, datetimeLastSaved: now }
    },
    /** Forgets the draft unless it holds something else by now. */
    resetComment: (state, { payload }: PayloadAction<Address & { comment: string | null }>) => {
      if (state[keyOf(payload)]?.content === payload.comment) delete state[keyOf(payload)]
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const savingComment = slice.reducer
export const SavingCommentSliceCreators = slice.actions

/** The note being typed on an add screen, for one child; one older than a day is dropped. */
export const useSavingComment = (type: SavingCommentType, childId: number) => {
  const dispatch = useAppDispatch()
  const key = keyOf({ type, childId })
  const { content, datetimeLastSaved } = useAppSelector(
    state => state.savingComment[key] ?? NO_DRAFT,
  )
  const reset = useCallback(
    () => dispatch(slice.actions.resetComment({ type, childId, comment: content })),
    [dispatch, type, childId, content],
  )

  useEffect(() => {
    if (content && Date.now() - datetimeLastSaved > DRAFT_LIFETIME) reset()
  }, [reset, content, datetimeLastSaved])

  const onSave = useCallback(
    (comment: string) => dispatch(slice.actions.saveComment({ type, childId, comment })),
    [dispatch, type, childId],
  )
  return { content, datetimeLastSaved, onSave, reset }
}
