/*
 * Keeps one unsent text for each discussion until the reset at sign-out.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** Unsent texts by discussion. */
const initialState: Record<string, string> = {}

const slice = createSlice({
  name: "chatDraftMessages",
  initialState,
  reducers: {
    setDraft: (
      state,
      { payload }: PayloadAction<{ discussionId: number | string; message: string }>,
    ) => {
      // Object keys are strings, so the ids 12 and "12" share a draft. The new text replaces the
      // old one whole.
      state[payload.discussionId] = payload.message
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const chatDraftMessages = slice.reducer
export const draftChatMessageCreators = slice.actions
