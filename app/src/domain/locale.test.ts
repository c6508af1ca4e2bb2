/*
 * Checks that locales, date languages and country codes fit together. The expected countries
 * follow the order of `UserLocale`, so a locale added there changes the text and both counts.
 */
import { getIso2CountryCode, getIso3CountryCode, isEeaCountry } from "./countries"
import { getDateLocaleName } from "./dateLocales"
import { localeToCountry, UserLocale } from "./locale"

test("every locale has a country and a language of dates", () => {
  const locales = Object.values(UserLocale)
  expect(locales).toHaveLength(25)
  // Four fewer than the locales: "fr" serves three of them, "es" two, and "en-US" shares "en" with
  // "en-PH".
  expect(new Set(locales.map(getDateLocaleName)).size).toBe(21)
  expect(locales.map(localeToCountry).join(" ")).toBe(
    "FR GB ES US CA AU PH MX BE CA CH LU AT IT DE NL PL HU PT SE DK FI NO CZ RO",
  )
  expect(localeToCountry("ja")).toBe("FR")
})

test("country codes convert both ways, and nothing else does", () => {
  expect(getIso2CountryCode("GBR")).toBe("GB")
  expect(getIso3CountryCode("CZ")).toBe("CZE")
  expect(["FRA", "XX", "be", ""].some(getIso3CountryCode)).toBe(false)
  expect(["GB", "XXX", "unknown"].some(getIso2CountryCode)).toBe(false)
  expect(["FRA", "NOR", "ISL"].every(isEeaCountry)).toBe(true)
  expect(["GBR", "CHE", "USA"].some(isEeaCountry)).toBe(false)
})
