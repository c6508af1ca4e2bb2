import { i18n } from "@/translations/i18n"

import names from "./countryNames.json"

type ListLanguage = keyof typeof names

const isListLanguage = (language: string): language is ListLanguage => language in names

let listLanguage: ListLanguage = isListLanguage(i18n.language) ? i18n.language : "en"

const getList = (): Record<string, string> => names[listLanguage]

/** The countries in the language that the app had when they were first needed. */
export const countryNames = {
  setLocale: (language: ListLanguage) => {
    listLanguage = language
  },
  getList,
  translate: (code: string) => getList()[code] ?? code,
}
