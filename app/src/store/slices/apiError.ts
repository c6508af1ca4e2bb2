/*
 * Records which connection alerts are up: one flag for the missing network, and one for each
 * server, by its base address. Alerts can be hidden one at a time or all together, and a reset
 * clears both kinds.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

export interface ApiErrorState {
  noNetwork: boolean
  /** By the base address of the server. */
  badGateway: Record<string, boolean>
}

const initialState: ApiErrorState = { noNetwork: false, badGateway: {} }

const slice = createSlice({
  name: "apiError",
  initialState,
  reducers: {
    noNetworkAlertShow: state => {
      state.noNetwork = true
    },
    noNetworkAlertHide: state => {
      state.noNetwork = false
    },
    badGatewayAlertShow: (state, { payload }: PayloadAction<{ baseURL: string }>) => {
      state.badGateway[payload.baseURL] = true
    },
    badGatewayAlertHide: (state, { payload }: PayloadAction<{ baseURL: string }>) => {
      // An address that was never reported gets no entry.
      if (state.badGateway[payload.baseURL]) state.badGateway[payload.baseURL] = false
    },
    apiErrorAlertHide: state => {
      state.noNetwork = false
      // Addresses stay in the record as false, so read the value, not the presence of the key.
      for (const baseURL of Object.keys(state.badGateway)) state.badGateway[baseURL] = false
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const apiError = slice.reducer
export const ApiErrorAlertCreators = slice.actions
