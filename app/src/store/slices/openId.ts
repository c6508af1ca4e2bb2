/*
 * Keeps codeVerifier and provider from prepareRedirection until its next call or resetAll replaces
 * them.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export interface OpenIdState {
  codeVerifier: string
  provider: string | null
}

const initialState: OpenIdState = { codeVerifier: "", provider: null }

const slice = createSlice({
  name: "openId",
  initialState,
  reducers: {
    // Both fields are replaced at once, so a verifier never stays behind beside another provider.
    prepareRedirection: (_, { payload }: PayloadAction<OpenIdState>) => ({
      codeVerifier: payload.codeVerifier,
      provider: payload.provider,
    }),
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const openId = slice.reducer
export const OpenIdCreators = slice.actions
