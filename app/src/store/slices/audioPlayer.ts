import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { rehydrate } from "../persistence"
import { resetAll } from "../resetAll"

/** A recording for the app's audio player. */
export interface AudioTrack {
  /** The id of a masterclass's episode; single recordings have none. */
  id?: number
  masterclassId?: number
  url: string
  title: string
  artist?: string
  album?: string
  artwork?: string
  expertPhoto?: string
  /** The route that a single recording was started on. */
  origin?: string
}

/** In seconds; the duration is 0 as long as it isn't known. */
export interface AudioProgress {
  position: number
  duration: number
}

interface Queue {
  tracks: AudioTrack[]
  /** The place of the active track in the queue. */
  index: number
  position?: number
}

export interface AudioPlayerState extends AudioProgress {
  tracks: AudioTrack[]
  index: number
  /** "failed" is a pause that the user didn't ask for. */
  status: "paused" | "playing" | "failed"
}

const initialState: AudioPlayerState = {
  tracks: [],
  index: 0,
  position: 0,
  duration: 0,
  status: "paused",
}

const slice = createSlice({
  name: "audioPlayer",
  initialState,
  reducers: {
    setQueue: (_, { payload }: PayloadAction<Queue>) => ({ ...initialState, ...payload }),
    setProgress: (state, { payload }: PayloadAction<AudioProgress>) => ({ ...state, ...payload }),
    setStatus: (state, { payload }: PayloadAction<AudioPlayerState["status"]>) => {
      state.status = payload
    },
    empty: () => initialState,
  },
  extraReducers: builder =>
    builder
      .addCase(resetAll, () => initialState)
      // What was playing when the app ended is restored as paused.
      .addCase(rehydrate, state => ({ ...state, status: "paused" })),
})

export const selectActiveTrack = ({
  audioPlayer,
}: {
  audioPlayer: AudioPlayerState
}): AudioTrack | undefined => audioPlayer.tracks[audioPlayer.index]

export const audioPlayer = slice.reducer
export const audioPlayerCreators = slice.actions
