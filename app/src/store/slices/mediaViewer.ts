/*
 * Holds which picture or video is open and whether its actions show. reset and resetAll both
 * return to the initial state.
 */
import type { KitMediaItem } from "@qel/chat-kit"
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export interface MediaViewerState {
  /** The picture or video on the screen. */
  current: KitMediaItem | null
  showActions: boolean
}

const initialState: MediaViewerState = { current: null, showActions: true }

const slice = createSlice({
  name: "mediaViewer",
  initialState,
  reducers: {
    // showActions isn't touched here, so actions hidden for one item stay hidden for the next
    // until they are shown again or the state is reset.
    setCurrentMedia: (state, { payload }: PayloadAction<KitMediaItem>) => {
      state.current = payload
    },
    setShowActions: (state, { payload }: PayloadAction<boolean>) => {
      state.showActions = payload
    },
    reset: () => initialState,
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const mediaViewer = slice.reducer
export const mediaViewerCreators = slice.actions
