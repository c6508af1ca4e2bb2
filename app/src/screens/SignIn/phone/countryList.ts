/*
 * Builds, sorts and searches the countries that the picker offers. The codes come from `prefixes`,
 * and the names are looked up whenever a list is built, so a list made earlier keeps its language.
 */
import { checkInString, normalizeMyString } from "@/domain/text"

import { countryNames } from "./countryNames"
import { getPrefix, prefixes } from "./phonePrefixes"

export interface Country {
  /** Two letters. */
  id: string
  prefix: string
  name: string
}

const createCountry = (id: string): Country => ({
  id,
  prefix: getPrefix(id) ?? "",
  name: countryNames.translate(id),
})

/**
 * Sorts the given array itself and returns it, so pass one that nobody else relies on.
 */
export const sortList = (countries: Country[]) =>
  countries.sort((one, other) => {
    const [first, second] = [one.name.toUpperCase(), other.name.toUpperCase()]
    if (first === second) return 0
    return first < second ? -1 : 1
  })

/** All countries by their names, after the favourites. */
export const getInitialCountries = (favorites: string[] = []) => [
  ...favorites.map(createCountry),
  ...sortList(Object.keys(prefixes).map(createCountry)),
]

/**
 * Looks at names only: a calling code finds nothing.
 */
export const filterCountries = (countries: Country[], search: string) => {
  const needle = normalizeMyString(search)
  return countries.filter(({ name }) => checkInString(needle, name))
}
