/*
 * Keeps the ad attribution fields and the traits last sent for the user. New traits are merged
 * into the old ones as long as the id stays the same, and replace them when it changes. Resetting
 * at sign-out keeps the attribution found among those traits and drops the rest of them.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { deepMerge } from "@/domain/merge"

import { resetAll } from "../resetAll"

export const CAMPAIGN_FIELDS = [
  "campaign_name",
  "campaign_id",
  "adset_name",
  "adset_id",
  "ad_name",
  "ad_id",
] as const

/** Named like the query parameters in links. */
export const AD_ATTRIBUTION_FIELDS = ["fbclid", "fbpid", ...CAMPAIGN_FIELDS] as const

export type AdAttribution = Partial<Record<(typeof AD_ATTRIBUTION_FIELDS)[number], string>>

/** The traits of the user that analytics services get, by name. */
export type IdentificationTraits = Record<string, string | undefined>

export interface AnalyticsState extends AdAttribution {
  /** The traits last sent. */
  identificationData: IdentificationTraits
}

const initialState: AnalyticsState = { identificationData: {} }

/**
 * Leaves out undefined fields instead of storing them as keys, so traits without attribution give
 * an empty object.
 */
const pickAttribution = (traits: IdentificationTraits) =>
  Object.fromEntries(
    AD_ATTRIBUTION_FIELDS.filter(field => traits[field] !== undefined).map(field => [
      field,
      traits[field],
    ]),
  )

export const analyticsSlice = createSlice({
  name: "analytics",
  initialState,
  reducers: {
    // Two missing ids count as equal: traits sent before an id is known add up, and the first
    // payload with an id replaces them.
    dispatchedIdentify: (state, { payload }: PayloadAction<IdentificationTraits>) => {
      state.identificationData =
        payload.id === state.identificationData.id
          ? deepMerge(state.identificationData, payload)
          : payload
    },
    setFbMetadatas: (
      state,
      { payload }: PayloadAction<{ [field in keyof AdAttribution]: string | null }>,
    ) => {
      // Null or a missing field keeps the stored value, so a later link without campaign data
      // doesn't erase an earlier one.
      for (const field of AD_ATTRIBUTION_FIELDS) state[field] = payload[field] ?? state[field]
    },
    /** Changes no state: a listener reacts to it. */
    requestIdentification: (_, _action: PayloadAction<IdentificationTraits>) => {},
  },
  extraReducers: builder =>
    builder.addCase(resetAll, state => ({
      identificationData: pickAttribution(state.identificationData),
    })),
})

export const analytics = analyticsSlice.reducer
export const analyticsCreators = analyticsSlice.actions
