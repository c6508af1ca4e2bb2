/*
 * Keeps whether the track description modal is open; resetAll closes it.
 */
import { combineReducers, createSlice } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

const initialState = { isVisible: false }

const trackDescriptionModal = createSlice({
  name: "trackDescriptionModal",
  initialState,
  reducers: {
    show: state => {
      state.isVisible = true
    },
    hide: state => {
      state.isVisible = false
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

/**
 * The state lies under "music", while the action types start with the slice's name, as in
 * "trackDescriptionModal/show".
 */
export const modal = combineReducers({ music: trackDescriptionModal.reducer })
export const TrackDescriptionModalCreators = trackDescriptionModal.actions
