import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** A picture or video of a chat message, as the message holds it. */
export type MediaItem = Record<string, unknown>

export interface MediaViewerState {
  current: MediaItem | null
  showActions: boolean
}

const initialState: MediaViewerState = { current: null, showActions: true }

const slice = createSlice({
  name: "mediaViewer",
  initialState,
  reducers: {
    setCurrentMedia: (state, { payload }: PayloadAction<MediaItem>) => {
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
