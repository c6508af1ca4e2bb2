/*
 * Stores the chosen skin colour; it starts as light and goes back to that on resetAll.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export const SkinColor = {
  LIGHT_SKIN: "lightSkin",
  MEDIUM_LIGHT_SKIN: "mediumLightSkin",
  MEDIUM_SKIN: "mediumSkin",
  MEDIUM_DARK_SKIN: "mediumDarkSkin",
  DARK_SKIN: "darkSkin",
} as const
/**
 * The type shares the constant's name, so one import gives both: SkinColor.DARK_SKIN as a value
 * and SkinColor as the union of the five strings.
 */
export type SkinColor = (typeof SkinColor)[keyof typeof SkinColor]

const initialState: { skinColor: SkinColor } = { skinColor: SkinColor.LIGHT_SKIN }

const slice = createSlice({
  name: "skinColor",
  initialState,
  reducers: {
    setColor: (state, { payload }: PayloadAction<SkinColor>) => {
      state.skinColor = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const skinColor = slice.reducer
export const skinColorCreators = slice.actions
