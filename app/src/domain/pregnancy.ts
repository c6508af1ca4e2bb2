/*
 * Derives a pregnancy's calendar from its due day and the user's locale. `formatPregnancy` first
 * reduces the due day to a plain day, counts back to the start, and then takes weeks and months
 * from that start. Weeks of amenorrhea run two weeks ahead of the start, so a function that counts
 * from the start adds the offset, and one that counts back from the due day uses the full duration
 * instead. The locale matters only for the duration and the trimester bounds, which is why a
 * stored pregnancy can be refreshed without it.
 */
import {
  type DateInput,
  type DateUnit,
  getDayText,
  getDiff,
  isDayText,
  localDate,
  utcDate,
} from "./dates"
import { UserLocale } from "./locale"
import { clamp } from "./numbers"
import { isEmptyObject } from "./text"
import type { EmptyRecord, Pregnancy, PregnancyDates, ServerPregnancy } from "./user"

export const PREGNANCY_AMENORRHEA_WEEKS_FRANCE = 41
export const PREGNANCY_AMENORRHEA_WEEKS_GLOBAL = 40
/**
 * Weeks from the beginning of the amenorrhea to `start`. In France 41 - 2 leaves 39 weeks between
 * `start` and the due day.
 */
export const PREGNANCY_AMENORRHEA_WEEKS_OFFSET = 2
/** For when no pregnancy is known. */
export const LONGEST_STATIC_PREGNANCY_WEEKS_DURATION =
  PREGNANCY_AMENORRHEA_WEEKS_FRANCE - PREGNANCY_AMENORRHEA_WEEKS_OFFSET

export type Trimester = 1 | 2 | 3
/**
 * Each `max` equals the next `min` and belongs to the later trimester: week 16 in France is
 * already the second. The first begins at 2 because that is the count on the day of `start`.
 */
export type TrimesterBounds = Record<Trimester, { min: number; max: number }>

export const PREGNANCY_TRIMESTER_BOUNDS_FRANCE: TrimesterBounds = {
  1: { min: 2, max: 16 },
  2: { min: 16, max: 29 },
  3: { min: 29, max: 41 },
}
export const PREGNANCY_TRIMESTER_BOUNDS_GLOBAL: TrimesterBounds = {
  1: { min: 2, max: 13 },
  2: { min: 13, max: 28 },
  3: { min: 28, max: 40 },
}

/**
 * Typed as plain strings so that `includes` accepts any locale text.
 */
const LOCALES: readonly string[] = Object.values(UserLocale)

/** 41 weeks in France, and where the locale isn't known; 40 elsewhere. */
export const getPregnancyAmenorrheaWeeksDuration = (locale?: string) =>
  locale && locale !== UserLocale.FR && LOCALES.includes(locale)
    ? PREGNANCY_AMENORRHEA_WEEKS_GLOBAL
    : PREGNANCY_AMENORRHEA_WEEKS_FRANCE

export const getPregnancyWeeksDuration = (locale?: string) =>
  getPregnancyAmenorrheaWeeksDuration(locale) - PREGNANCY_AMENORRHEA_WEEKS_OFFSET

/**
 * A missing or unknown locale gets the global bounds here, although its duration is the French
 * one.
 */
export const getPregnancyTrimesterBounds = (locale?: string) =>
  locale === UserLocale.FR ? PREGNANCY_TRIMESTER_BOUNDS_FRANCE : PREGNANCY_TRIMESTER_BOUNDS_GLOBAL

interface DueDay {
  /** "YYYY-MM-DD" */
  expectedEnd: string
  locale?: string
}

/**
 * `referenceDate` wins when both are given. `getProgress` gives neither and relies on that meaning
 * today.
 */
interface Reference {
  referenceDate?: DateInput
  refDay?: DateInput
}

export const getPregnancyStart = ({ expectedEnd, locale }: DueDay) =>
  utcDate(expectedEnd).subtract(getPregnancyWeeksDuration(locale), "weeks").format("YYYY-MM-DD")

export const getAmenorrheaWeeksFromEnd = ({
  expectedEnd,
  locale,
  referenceDate,
  refDay,
  unit = "weeks",
}: DueDay & Reference & { unit?: DateUnit }) => {
  // For a French due day of 2025-10-15 this is 2025-01-01, two weeks before `start`, so the offset
  // is already included and must not be added again.
  const amenorrheaStart = localDate(expectedEnd).subtract(
    getPregnancyAmenorrheaWeeksDuration(locale),
    "weeks",
  )
  return localDate(referenceDate ?? refDay).diff(amenorrheaStart, unit)
}

export const getAmenorrheaDaysFromEnd = (options: DueDay & Reference) =>
  getAmenorrheaWeeksFromEnd({ ...options, unit: "days" })

/**
 * Only whole weeks count: 76 days after the start are 10 weeks, plus 2 gives 12. Up to six days
 * before the start still give 2.
 */
export const getAmenorrheaWeeksFromStart = ({
  startDate,
  start,
  referenceDate,
  refDay,
}: { startDate?: DateInput; start?: DateInput } & Reference) =>
  localDate(referenceDate ?? refDay).diff(localDate(startDate ?? start), "weeks") +
  PREGNANCY_AMENORRHEA_WEEKS_OFFSET

/** How far a pregnancy is on a day: whole weeks of amenorrhea, and the days since the last one began. */
export const getPregnancyAge = (
  { start, expectedEnd }: Pick<Pregnancy, "start" | "expectedEnd">,
  day: string,
) => ({
  amenorrheaWeeks: getAmenorrheaWeeksFromStart({ start, refDay: day }),
  extraDays: start <= day && day <= expectedEnd ? getDiff(day, start, "days") % 7 : 0,
})

/** 1 to 9 */
export const getPregnancyCurrentMonth = ({ start, refDay }: { start: string; refDay?: string }) =>
  clamp(localDate(refDay ?? getDayText()).diff(localDate(start), "months") + 1, { min: 1, max: 9 })

/**
 * Depends on the current day, so stored results go stale until `refreshPregnancy` computes them
 * again. `elapsedMonths` runs from 0 to 8.
 */
const getProgress = (start: string) => {
  const currentMonth = getPregnancyCurrentMonth({ start })
  return {
    amenorrheaWeeks: getAmenorrheaWeeksFromStart({ start }),
    currentMonth,
    elapsedMonths: currentMonth - 1,
  }
}

/**
 * Captures the day as written. Converting such an instant to local time would give the day before
 * on a device west of UTC.
 */
const UTC_MIDNIGHT = /^(\d{4}-\d{2}-\d{2})T00:00(:00(\.0+)?)?Z$/

/** A due day can arrive as an instant: midnight in UTC, or on the device that entered it. */
const readDueDay = (text: string) =>
  isDayText(text) ? text : (UTC_MIDNIGHT.exec(text)?.[1] ?? getDayText(text))

/** Adds to a pregnancy all that follows from its due day, as of today. */
export const formatPregnancy = <T extends { expectedEnd: string }>(
  pregnancy: T,
  locale?: string,
): T & PregnancyDates => {
  const expectedEnd = readDueDay(pregnancy.expectedEnd)
  const start = getPregnancyStart({ expectedEnd, locale })
  // The spread comes first so that the plain day and the fresh values replace whatever the record
  // already held.
  return { ...pregnancy, expectedEnd, start, ...getProgress(start) }
}

export const formatNullablePregnancy = (
  pregnancy: ServerPregnancy | EmptyRecord | null | undefined,
  locale?: string,
): Pregnancy | EmptyRecord | undefined => {
  if (!pregnancy) return undefined
  // The empty record is handed back as it is, since it has no due day to compute from.
  return isEmptyObject(pregnancy) ? pregnancy : formatPregnancy(pregnancy, locale)
}

/** Brings the week and month of a stored pregnancy up to today; its dates stay. */
export const refreshPregnancy = <T extends Pregnancy>(pregnancy: T): T =>
  pregnancy.start ? { ...pregnancy, ...getProgress(pregnancy.start) } : pregnancy
