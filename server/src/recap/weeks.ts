const DAY_MS = 24 * 3600_000
const WEEK_MS = 7 * DAY_MS

/**
 * The length of a pregnancy in days, from the last period. The app counts 41 weeks in France and 40
 * elsewhere.
 */
const getLength = (locale: string) => (locale === "fr" ? 41 : 40) * 7

/** Counts the amenorrhea weeks of a pregnancy. They all begin on the same weekday. */
export const countWeeks = (expectedEnd: string, locale: string) => {
  const start = Date.parse(expectedEnd) - getLength(locale) * DAY_MS
  return {
    /** The week of a day ("YYYY-MM-DD"). */
    weekOf: (day: string) => Math.floor((Date.parse(day) - start) / WEEK_MS),
  }
}
