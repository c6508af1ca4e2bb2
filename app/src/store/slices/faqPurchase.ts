/*
 * Holds the buying guide item that was last selected, whole rather than by id. Another selection
 * replaces it, and the reset at sign-out sets it back to null.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { resetAll } from "../resetAll"

/** An item of the buying guide, as its list holds it. */
export type PurchaseItem = Record<string, unknown>

const initialState: { selectedChoiceItem: PurchaseItem | null } = { selectedChoiceItem: null }

const slice = createSlice({
  name: "faqPurchase",
  initialState,
  reducers: {
    setSelectedChoice: (state, { payload }: PayloadAction<PurchaseItem>) => {
      state.selectedChoiceItem = payload
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const faqPurchase = slice.reducer
export const faqPurchaseCreators = slice.actions
