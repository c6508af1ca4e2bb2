/*
 * Holds the country, market, locale and units that the app works with. setStoreCountry derives
 * them together from a country and an optional language; the other actions each overwrite one part
 * and leave the rest as it is. The slice has no case for resetAll, so its state outlives that
 * action.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { getIso2CountryCode } from "@/domain/countries"
import {
  getLocaleOfMarket,
  getOperatingLocale,
  getPreferredSystem,
  OperatingLocale,
  type PreferredSystem,
  UNKNOWN_COUNTRY,
  UserLocale,
  usesImperialUnits,
} from "@/domain/locale"

export interface LocalizationState {
  locale: UserLocale
  /** Three-letter code, or "unknown". */
  storeCountry: string
  /** Two-letter code, or "unknown". */
  storeCountryIso2: string
  operatingLocale: OperatingLocale
  /** Until the account is known, the device decides the country. */
  canUpdateStoreCountry: boolean
  preferredSystem: PreferredSystem
}

const initialState: LocalizationState = {
  locale: UserLocale.FR,
  storeCountry: UNKNOWN_COUNTRY,
  storeCountryIso2: UNKNOWN_COUNTRY,
  operatingLocale: OperatingLocale.FRA,
  canUpdateStoreCountry: true,
  preferredSystem: getPreferredSystem("metric"),
}

const slice = createSlice({
  name: "localization",
  initialState,
  reducers: {
    setStoreCountry: (
      state,
      { payload }: PayloadAction<{ countryCode: string; lang?: string }>,
    ) => {
      // Each result feeds the next, so the order counts: country and language give the market,
      // market and language give the locale, country and locale give the units. IND with en-IN
      // becomes USA, then en-US, then metric. The units are built anew, so one chosen earlier
      // through setPreferredSystem is replaced.
      const { countryCode, lang } = payload
      const operatingLocale = getOperatingLocale(countryCode, lang)
      const locale = getLocaleOfMarket(operatingLocale, lang)
      return {
        ...state,
        locale,
        operatingLocale,
        storeCountry: countryCode,
        storeCountryIso2: getIso2CountryCode(countryCode) ?? UNKNOWN_COUNTRY,
        preferredSystem: getPreferredSystem(
          usesImperialUnits(countryCode, locale) ? "imperial" : "metric",
        ),
      }
    },
    setStoreCountryIso2: (state, { payload }: PayloadAction<string>) => {
      state.storeCountryIso2 = payload
    },
    setLocale: (state, { payload }: PayloadAction<UserLocale>) => {
      state.locale = payload
    },
    setCanUpdateStoreCountry: (state, { payload }: PayloadAction<boolean>) => {
      state.canUpdateStoreCountry = payload
    },
    // Only the units in the payload change: { weight: "imperial" } leaves height, temperature and
    // volumes as they were.
    setPreferredSystem: (state, { payload }: PayloadAction<Partial<PreferredSystem>>) => {
      Object.assign(state.preferredSystem, payload)
    },
  },
})

export const localization = slice.reducer
export const localizationCreators = slice.actions
