import {
  getCountries,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from "libphonenumber-js/min"

/** The calling code of each country, without "+". */
export const prefixes: Record<string, string> = Object.fromEntries(
  getCountries().map(code => [code, getCountryCallingCode(code)]),
)

export const getPrefix = (code: string): string | undefined => prefixes[code]

/** Parses a number. A leading zero that the country doesn't use is removed. */
const parseWithoutZeros = (typed: string, country: string) => {
  const digits = typed.replace(/\D/g, "").replace(/^0+/, "")
  return parsePhoneNumberFromString(`+${getPrefix(country) ?? ""}${digits}`)
}

/** The number in the form that is stored and sent; undefined for a text that is no number. */
export const toInternationalNumber = (typed: string, country: string) => {
  const text = typed.trim().replace(/^00/, "+")
  const readings = [
    text.startsWith("+") ? undefined : parseWithoutZeros(text, country),
    parsePhoneNumberFromString(text, isSupportedCountry(country) ? country : undefined),
  ]
  return readings.find(phone => phone?.isValid())?.number
}
