/*
 * Ties the app's locales, its markets and their countries together. `getOperatingLocale` finds the
 * market from the store's country or, failing that, from the device's language;
 * `getLocaleOfMarket` turns a market back into a locale. `localeToCountry` goes from a locale
 * through its market to a two-letter code. Markets and store countries use three-letter codes, and
 * `countryCode` holds the two-letter ones.
 */
import { getIso2CountryCode } from "./countries"

export const UserLocale = {
  FR: "fr",
  EN: "en",
  ES: "es",
  EN_US: "en-US",
  EN_CA: "en-CA",
  EN_AU: "en-AU",
  EN_PH: "en-PH",
  ES_MX: "es-MX",
  FR_BE: "fr-BE",
  FR_CA: "fr-CA",
  FR_CH: "fr-CH",
  FR_LU: "fr-LU",
  DE_AT: "de-AT",
  IT: "it",
  DE: "de",
  NL: "nl",
  PL: "pl",
  HU: "hu",
  PT_PT: "pt-PT",
  SV: "sv",
  DA: "da",
  FI: "fi",
  NO: "no",
  CS: "cs",
  RO: "ro",
} as const
export type UserLocale = (typeof UserLocale)[keyof typeof UserLocale]

export const OperatingLocale = {
  FRA: "FRA",
  GBR: "GBR",
  ESP: "ESP",
  USA: "USA",
  AUS: "AUS",
  PHL: "PHL",
  MEX: "MEX",
  BEL: "BEL",
  CAN: "CAN",
  CHE: "CHE",
  LUX: "LUX",
  AUT: "AUT",
  ITA: "ITA",
  DEU: "DEU",
  NLD: "NLD",
  POL: "POL",
  HUN: "HUN",
  PRT: "PRT",
  SWE: "SWE",
  DNK: "DNK",
  FIN: "FIN",
  NOR: "NOR",
  CZE: "CZE",
  ROU: "ROU",
} as const
export type OperatingLocale = (typeof OperatingLocale)[keyof typeof OperatingLocale]

export const countryCode = {
  FRANCE: "FR",
  SPAIN: "ES",
  UNITED_KINGDOM: "GB",
  UNITED_STATES: "US",
  AUSTRALIA: "AU",
  PHILIPPINES: "PH",
  MEXICO: "MX",
  BELGIUM: "BE",
  CANADA: "CA",
  SWITZERLAND: "CH",
  LUXEMBOURG: "LU",
  AUSTRIA: "AT",
  ITALY: "IT",
  GERMANY: "DE",
  NETHERLANDS: "NL",
  POLAND: "PL",
  HUNGARY: "HU",
  PORTUGAL: "PT",
  SWEDEN: "SE",
  DENMARK: "DK",
  FINLAND: "FI",
  NORWAY: "NO",
  CZECHIA: "CZ",
  ROMANIA: "RO",
} as const
export type CountryCode = (typeof countryCode)[keyof typeof countryCode]

export const USER_SEX = {
  MASCULINE: "masculine",
  FEMININE: "feminine",
  UNKNOWN: "unknown",
} as const
export type UserSex = (typeof USER_SEX)[keyof typeof USER_SEX]

export const ORIGIN = {
  FACEBOOK: "facebook",
  INSTAGRAM: "instagram",
  GOOGLE: "google",
  FAMILY_AND_FRIENDS: "family_and_friends",
  BRKA: "BRKA",
  DOCTOR: "doctor",
  MIDWIFE: "midwife",
  UNKNOWN: "unknown",
} as const

export const MARITAL_STATUS = {
  COUPLE: "couple",
  ALONE: "alone",
  UNKNOWN: "unknown",
} as const

export type UnitSystem = "metric" | "imperial"

export interface PreferredSystem {
  height: UnitSystem
  weight: UnitSystem
  temperature: UnitSystem
  volumes: UnitSystem
}

export const UNKNOWN_COUNTRY = "unknown"

/**
 * The `Record` type makes a new locale fail to compile until it has a market. Canada alone has two
 * locales, so it needs its own case on the way back.
 */
const MARKET_OF_LOCALE: Record<UserLocale, OperatingLocale> = {
  fr: "FRA",
  en: "GBR",
  es: "ESP",
  "en-US": "USA",
  "en-AU": "AUS",
  "en-PH": "PHL",
  "es-MX": "MEX",
  "fr-BE": "BEL",
  "fr-CA": "CAN",
  "en-CA": "CAN",
  "fr-CH": "CHE",
  "fr-LU": "LUX",
  "de-AT": "AUT",
  it: "ITA",
  de: "DEU",
  nl: "NLD",
  pl: "POL",
  hu: "HUN",
  "pt-PT": "PRT",
  sv: "SWE",
  da: "DNK",
  fi: "FIN",
  no: "NOR",
  cs: "CZE",
  ro: "ROU",
}

// Every other market sells only in the country it is named after.
const STORE_COUNTRIES: Partial<Record<OperatingLocale, string>> = {
  FRA: "DZA FRA GLP GUY MAF MAR MCO MTQ MYT NCL PYF REU SPM",
  GBR: "GBR GGY GIB IRL JEY NZL VGB ZAF",
  ESP: "AND ESP SMR",
  MEX: "ARG BOL CHL COL CRI ECU GRD HND MEX NIC PAN PER PRY SLV URY VEN",
  USA: "ASM HKG IND IOT SGP SLE UMI USA VIR",
}

/**
 * Narrower than the USA's store list: a store in "IND" belongs to that market but keeps metric
 * units.
 */
const IMPERIAL_COUNTRIES = ["USA", "ASM", "UMI", "VIR"]

const isUserLocale = (tag: string): tag is UserLocale => Object.hasOwn(MARKET_OF_LOCALE, tag)

/** What phones call languages that have another name here. */
const LANGUAGE_NAMES: Record<string, string> = { nb: "no", nn: "no", pt: "pt-PT" }

/**
 * Takes both "pt-BR" and "pt_BR", and gives "pt-PT" for either; "nb-NO" gives "no".
 */
const getLanguage = (tag: string) => {
  const [language] = tag.split(/[-_]/)
  return LANGUAGE_NAMES[language] ?? language
}

/**
 * The list is split so that only whole codes match. An empty or unlisted country finds nothing,
 * which lets the caller turn to the language.
 */
const getMarketOfStoreCountry = (storeCountry: string) =>
  Object.values(OperatingLocale).find(market =>
    (STORE_COUNTRIES[market] ?? market).split(" ").includes(storeCountry),
  )

/**
 * The whole tag goes before its language: "en-AU" gives "AUS", while "en-NZ" falls back to "en"
 * and gives "GBR". A language without a locale, such as "ja", gives "FRA".
 */
const getMarketOfLanguage = (tag = ""): OperatingLocale => {
  const locale = [tag, getLanguage(tag)].find(isUserLocale)
  return locale ? MARKET_OF_LOCALE[locale] : OperatingLocale.FRA
}

/**
 * The store's country wins over the language: "BEL" stays "BEL" on a phone set to "en-US".
 */
export const getOperatingLocale = (storeCountry: string, deviceLanguage?: string) =>
  getMarketOfStoreCountry(storeCountry) ?? getMarketOfLanguage(deviceLanguage)

/**
 * In Canada a missing device language counts as French, and any language other than French leads
 * to English.
 */
export const getLocaleOfMarket = (market: OperatingLocale, deviceLanguage?: string): UserLocale => {
  if (market === OperatingLocale.CAN)
    return !deviceLanguage || getLanguage(deviceLanguage) === "fr"
      ? UserLocale.FR_CA
      : UserLocale.EN_CA
  // The `!` relies on every market standing in `MARKET_OF_LOCALE`; the compiler doesn't check that
  // for a new market.
  return Object.values(UserLocale).find(locale => MARKET_OF_LOCALE[locale] === market)!
}

export const usesImperialUnits = (storeCountry: string, locale: UserLocale) =>
  locale === UserLocale.EN_US && IMPERIAL_COUNTRIES.includes(storeCountry)

export const getPreferredSystem = (system: UnitSystem): PreferredSystem => ({
  height: system,
  weight: system,
  temperature: system,
  volumes: system,
})

/** The two-letter code of the country whose rules a locale follows. */
export const localeToCountry = (locale?: string): CountryCode =>
  locale && isUserLocale(locale)
    ? (getIso2CountryCode(MARKET_OF_LOCALE[locale]) as CountryCode)
    : countryCode.FRANCE
