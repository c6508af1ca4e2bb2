/*
 * Maps the app's locales to dayjs languages and registers each with dayjs the first time it is
 * asked for. `getDateLocaleName` adjusts the clock and the week, and returns dayjs's name, which
 * can differ from the app's: "no" gives "nb". `setDateLocale` makes that name the global one;
 * importing the module does so with French.
 */
import dayjs, { type Dayjs } from "dayjs"
import cs from "dayjs/locale/cs"
import da from "dayjs/locale/da"
import de from "dayjs/locale/de"
import deAt from "dayjs/locale/de-at"
import en from "dayjs/locale/en"
import enAu from "dayjs/locale/en-au"
import enCa from "dayjs/locale/en-ca"
import enGb from "dayjs/locale/en-gb"
import es from "dayjs/locale/es"
import fi from "dayjs/locale/fi"
import fr from "dayjs/locale/fr"
import frCa from "dayjs/locale/fr-ca"
import frCh from "dayjs/locale/fr-ch"
import hu from "dayjs/locale/hu"
import it from "dayjs/locale/it"
import nb from "dayjs/locale/nb"
import nl from "dayjs/locale/nl"
import pl from "dayjs/locale/pl"
import pt from "dayjs/locale/pt"
import ro from "dayjs/locale/ro"
import sv from "dayjs/locale/sv"

import { UserLocale } from "./locale"

/**
 * The entries are functions because `czech` and `romanian` are initialised further down; reading
 * them here directly would throw.
 */
const LOCALE_DATA: Record<UserLocale, () => ILocale> = {
  fr: () => fr,
  "fr-BE": () => fr,
  "fr-LU": () => fr,
  "fr-CA": () => frCa,
  "fr-CH": () => frCh,
  en: () => enGb,
  "en-US": () => en,
  "en-PH": () => en,
  "en-CA": () => enCa,
  "en-AU": () => enAu,
  es: () => es,
  "es-MX": () => es,
  de: () => de,
  "de-AT": () => deAt,
  it: () => it,
  nl: () => nl,
  pl: () => pl,
  hu: () => hu,
  "pt-PT": () => pt,
  sv: () => sv,
  da: () => da,
  fi: () => fi,
  no: () => nb,
  cs: () => czech,
  ro: () => romanian,
}

/**
 * Indexed by `date.month()`, so January must come first.
 */
const CZECH_MONTHS =
  "ledna února března dubna května června července srpna září října listopadu prosince".split(" ")

/** After a day the month stands in the genitive: "květen", "12. května". */
const czech = {
  ...cs,
  months: ((date: Dayjs, pattern: string) =>
    (/D\.? MMMM/.test(pattern) ? CZECH_MONTHS : (cs.months as string[]))[date.month()]) as never,
}

const toLowerCase = (names?: string[]) => names?.map(name => name.toLowerCase())

const romanian = {
  ...ro,
  months: toLowerCase(ro.months),
  monthsShort: toLowerCase(ro.monthsShort),
  weekdays: toLowerCase(ro.weekdays),
  weekdaysShort: toLowerCase(ro.weekdaysShort),
} as ILocale

const MONDAY = 1
/**
 * Holds dayjs names, not locales: "fr", "fr-BE" and "fr-LU" register once between them.
 */
const known = new Set<string>()

/** Loads a language's data when it is first used: the start of the app needs only one. */
export const getDateLocaleName = (locale: string) => {
  // An unlisted name goes back unchanged and registers nothing; `hasOwn` also keeps inherited keys
  // such as "toString" out.
  if (!Object.hasOwn(LOCALE_DATA, locale)) return locale
  const data = LOCALE_DATA[locale as UserLocale]()
  if (!known.has(data.name)) {
    // "8:05" and "08.05" would stand beside the "08:05" of everything that is written down.
    const isWithin24Hours = data.formats?.LT && !data.formats.LT.includes("A")
    const formats = isWithin24Hours ? { ...data.formats, LT: "HH:mm" } : data.formats
    // `true` registers the language without making it global; otherwise formatting one date in
    // another language would switch all later ones. The spread leaves the imported data unchanged.
    dayjs.locale({ ...data, formats, weekStart: MONDAY }, undefined, true)
  }
  known.add(data.name)
  return data.name
}

/** Sets the language of all dates that are formatted from now on. */
export const setDateLocale = (locale: UserLocale) => {
  dayjs.locale(getDateLocaleName(locale))
}

setDateLocale(UserLocale.FR)
