import dayjs from "dayjs"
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

const LOCALE_DATA: Record<UserLocale, ILocale> = {
  fr,
  "fr-BE": fr,
  "fr-LU": fr,
  "fr-CA": frCa,
  "fr-CH": frCh,
  en: enGb,
  "en-US": en,
  "en-PH": en,
  "en-CA": enCa,
  "en-AU": enAu,
  es,
  "es-MX": es,
  de,
  "de-AT": deAt,
  it,
  nl,
  pl,
  hu,
  "pt-PT": pt,
  sv,
  da,
  fi,
  no: nb,
  cs,
  ro,
}

const MONDAY = 1
for (const data of new Set(Object.values(LOCALE_DATA)))
  dayjs.locale({ ...data, weekStart: MONDAY }, undefined, true)

export const getDateLocaleName = (locale: string) =>
  Object.hasOwn(LOCALE_DATA, locale) ? LOCALE_DATA[locale as UserLocale].name : locale

/** The language of every date written from now on. */
export const setDateLocale = (locale: UserLocale) => {
  dayjs.locale(getDateLocaleName(locale))
}

setDateLocale(UserLocale.FR)
