import { useEffect, useMemo } from "react"

import { getIso2CountryCode, getIso3CountryCode, isEeaCountry } from "@/domain/countries"
import { setDateLocale } from "@/domain/dateLocales"
import { localeToCountry, UNKNOWN_COUNTRY } from "@/domain/locale"
import { setNumberLocale } from "@/domain/numbers"
import { type DeviceLocale, useDeviceLocale } from "@/platform/device/deviceInfo"
import { useAppDispatch, useAppSelector } from "./hooks"
import { setEeaUser } from "./slices/dmaConsent"
import { localizationCreators } from "./slices/localization"

export { useDeviceCalendar, useDeviceLocale } from "@/platform/device/deviceInfo"

const STOREFRONT_WITHOUT_REGION = "FRA"

export const useLocale = () => {
  const locale = useAppSelector(state => state.localization.locale)
  return { locale, countryCode: localeToCountry(locale) }
}

export const useDmaConsent = () => useAppSelector(state => state.dmaConsent)

const getStorefront = ({ regionCode }: DeviceLocale) => regionCode || STOREFRONT_WITHOUT_REGION

/** The device's country in two letters; "FRA" if the device names none. */
export const useStorefront = () => getStorefront(useDeviceLocale())

/** The country in three letters and the language, from which the market is set. */
export const getMarketOfDevice = (device: DeviceLocale) => {
  const storefront = getStorefront(device)
  return {
    countryCode: getIso3CountryCode(storefront) ?? storefront,
    lang: device.languageTag,
  }
}

/** Sets market, locale and units from the device's country until the account is known. */
export const useSetLocale = () => {
  const dispatch = useAppDispatch()
  const { countryCode: country, lang } = getMarketOfDevice(useDeviceLocale())
  const { storeCountry, storeCountryIso2, canUpdateStoreCountry } = useAppSelector(
    state => state.localization,
  )
  const isCountryKnown = !!storeCountry && storeCountry !== UNKNOWN_COUNTRY

  useEffect(() => {
    const iso2 = getIso2CountryCode(country)
    if (isCountryKnown && iso2 && iso2 !== storeCountryIso2)
      dispatch(localizationCreators.setStoreCountryIso2(iso2))
  }, [dispatch, country, isCountryKnown, storeCountryIso2])

  useEffect(() => {
    if (isCountryKnown) dispatch(setEeaUser(isEeaCountry(storeCountry)))
  }, [dispatch, isCountryKnown, storeCountry])

  // The store country is watched too: where something else changes it, the device still decides.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (canUpdateStoreCountry)
      dispatch(localizationCreators.setStoreCountry({ countryCode: country, lang }))
  }, [dispatch, canUpdateStoreCountry, country, lang, storeCountry])
}

/** Keeps the language of dates and numbers in step with the app's, from the first screen on. */
export const useUpdateDateLocale = () => {
  const { locale } = useLocale()
  useMemo(() => {
    setDateLocale(locale)
    setNumberLocale(locale)
  }, [locale])
}
