import { i18n } from "@/translations/i18n"

import names from "./countryNames.json"

type ListLanguage = keyof typeof names

const isListLanguage = (language: string): language is ListLanguage => language in names

let listLanguage: ListLanguage = isListLanguage(i18n.language) ? i18n.language : "en"

const getList = (): Record<string, string> => names[listLanguage]

/** In the app's language at the time of their first use. */
export const countryNames = {
  setLocale: (language: ListLanguage) => {
    listLanguage = language
  },
  getList,
  translate: (code: string) => getList()[code] ?? code,
}
