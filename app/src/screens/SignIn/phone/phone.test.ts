/*
 * Checks how typed phone numbers are read and how the country list is ordered, searched and named.
 * Fixed cases cover habits of typing, and the library's example numbers cover the countries as a
 * whole.
 */
import examples from "libphonenumber-js/examples.mobile.json"
import { type CountryCode, getExampleNumber } from "libphonenumber-js/max"

import { filterCountries, getInitialCountries } from "./countryList"
import { countryNames } from "./countryNames"
import { getPrefix, prefixes, toInternationalNumber } from "./phonePrefixes"

// Each row has the chosen country, the typed text and the expected result, undefined if no reading
// is valid. "0612345678" in France loses its zero and becomes +33612345678. In the Italian row the
// zero is part of the number, so the reading without it fails and the second one, which keeps it,
// is used.
test.each([
  ["FR", "0612345678", "+33612345678"],
  ["FR", "612345678", "+33612345678"],
  ["FR", "06 39 98 12 34", "+33639981234"],
  ["FR", "06.12.34.56.78", "+33612345678"],
  ["FR", "+32 470 12 34 56", "+32470123456"],
  ["FR", "0032 470 12 34 56", "+32470123456"],
  ["FR", "+33 6 12 34 56", undefined],
  ["GB", "07911 123456", "+447911123456"],
  ["IT", "06 1234 5678", "+390612345678"],
  // Extra zeros were always removed.
  ["ES", "0612345678", "+34612345678"],
  ["FR", "06 12", undefined],
  ["FR", "Zoé", undefined],
  ["", "0612345678", undefined],
])("in %s, %j is the number %s", (country, typed, number) => {
  expect(toInternationalNumber(typed, country)).toBe(number)
})

test("every country's numbers are understood as they are written there and from abroad", () => {
  // Gathers the misread numbers as texts, so a failure names all of them at once.
  const misread = Object.keys(prefixes).flatMap(code => {
    const example = getExampleNumber(code as CountryCode, examples)
    // Gabon's older numbers look like the newer ones without their zero.
    if (!example || code === "GA") return []
    return [example.formatNational(), example.formatInternational(), example.nationalNumber]
      .filter(typed => toInternationalNumber(typed, code) !== example.number)
      .map(typed => `${code} ${typed}`)
  })
  expect(misread).toEqual([])
})

describe("the country list", () => {
  const search = (text: string) => filterCountries(getInitialCountries(), text).map(({ id }) => id)

  // The language is a variable of the module, and the names and their order below are French.
  beforeEach(() => countryNames.setLocale("fr"))

  test("stands in the order of plain characters, after the favourites", () => {
    // Favourites are put in front but not taken out of the rest, so "France" is found again after
    // the first two.
    const countries = getInitialCountries(["FR", "BE"])
    expect(countries.slice(0, 2).map(({ id, prefix }) => id + prefix)).toEqual(["FR33", "BE32"])
    const names = countries.slice(2).map(({ name }) => name)
    expect(names).toContain("France")
    // Plain comparison puts "É" after "Z".
    expect(names.indexOf("Égypte")).toBeGreaterThan(names.indexOf("Zimbabwe"))
    expect(countries.every(({ prefix }) => prefix)).toBe(true)
  })

  test("is searched without regard to accents and capitals", () => {
    expect(search("egy")).toEqual(["EG"])
    expect(search("ÉGY")).toEqual(["EG"])
    expect(search("zzz")).toEqual([])
    expect(search("")).toHaveLength(Object.keys(prefixes).length)
  })

  test("names a country that it doesn't know by its code", () => {
    expect(countryNames.translate("QQ")).toBe("QQ")
    expect(getPrefix("QQ")).toBeUndefined()
  })
})
