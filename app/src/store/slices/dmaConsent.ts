/*
 * Keeps the user's answer about consent to ad data, the detailed settings and the time of the last
 * sync with Adjust. An answer sets the preference and both ad settings in one action, while the
 * settings can also change without a new answer. There is no case for resetAll, so that action
 * leaves the consent in place.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

export type DmaConsentStatus = "CONSENT_GIVEN" | "CONSENT_DENIED"

export interface DmaConsentState {
  /** Null until the user has answered. */
  preference: { status: DmaConsentStatus; source: string; answeredAt: string } | null
  granularSettings: {
    isEeaUser: boolean
    adPersonalization: boolean
    adUserData: boolean
  }
  lastSyncedWithAdjustAt: string | null
}

interface Answer {
  status: DmaConsentStatus
  source: string
  adPersonalization: boolean
  adUserData: boolean
}

const initialState: DmaConsentState = {
  preference: null,
  granularSettings: { isEeaUser: false, adPersonalization: false, adUserData: false },
  lastSyncedWithAdjustAt: null,
}

const slice = createSlice({
  name: "dmaConsent",
  initialState,
  reducers: {
    setEeaUser: (state, { payload }: PayloadAction<boolean>) => {
      state.granularSettings.isEeaUser = payload
    },
    setPreference: (state, { payload }: PayloadAction<Answer>) => {
      const { status, source, adPersonalization, adUserData } = payload
      // The time of the answer is taken here, as an ISO string in UTC; callers don't pass it.
      state.preference = { status, source, answeredAt: new Date().toISOString() }
      // Touches just the two ad settings, so isEeaUser keeps its value.
      Object.assign(state.granularSettings, { adPersonalization, adUserData })
    },
    updateGranularSettings: (
      state,
      { payload }: PayloadAction<Partial<DmaConsentState["granularSettings"]>>,
    ) => {
      // Settings missing from the payload stay as they are.
      Object.assign(state.granularSettings, payload)
    },
    setLastSyncedWithAdjustAt: (state, { payload }: PayloadAction<string | null>) => {
      state.lastSyncedWithAdjustAt = payload
    },
  },
})

export const dmaConsent = slice.reducer
export const { setEeaUser, setPreference, updateGranularSettings, setLastSyncedWithAdjustAt } =
  slice.actions
