const DAY_MS = 24 * 3600_000
const WEEK_MS = 7 * DAY_MS

/** In days from the first day of the last period; the app counts 41 weeks in France and 40 elsewhere. */
const getLength = (locale: string) => (locale === "fr" ? 41 : 40) * 7

/** The amenorrhea weeks of a pregnancy, of which each begins on the weekday of the first one. */
export const countWeeks = (expectedEnd: string, locale: string) => {
  const start = Date.parse(expectedEnd) - getLength(locale) * DAY_MS
  return {
    /** The week in which a day lies: "YYYY-MM-DD". */
    weekOf: (day: string) => Math.floor((Date.parse(day) - start) / WEEK_MS),
  }
}
