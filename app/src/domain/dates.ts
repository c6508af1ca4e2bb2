import dayjs, { type Dayjs, type ManipulateType } from "dayjs"
import localizedFormat from "dayjs/plugin/localizedFormat"
import relativeTime from "dayjs/plugin/relativeTime"
import utc from "dayjs/plugin/utc"

import { getDateLocaleName } from "./dateLocales"
import { dateOrder } from "./dateOrder"

dayjs.extend(utc)
dayjs.extend(localizedFormat)
dayjs.extend(dateOrder)
dayjs.extend(relativeTime)

/** A date, milliseconds since 1970, a date-time text, or a day text "YYYY-MM-DD". */
export type DateInput = Date | number | string | Dayjs
export type DateUnit = ManipulateType
export type DateValue = Dayjs

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

/** A day text is read as midnight in the device's zone. */
export const localDate = (date?: DateInput): DateValue => dayjs(date)

/** A day text is read as midnight in UTC. */
export const utcDate = (date?: DateInput): DateValue => dayjs.utc(date)

export const isDayText = (value: unknown): value is string =>
  typeof value === "string" && /^\d{4}-\d{2}-\d{2}$/.test(value)

const toTwoDigits = (part: number) => String(part).padStart(2, "0")

/**
 * The day, in the device's zone, on which an instant falls. Fast, as histories call it thousands of
 * times.
 */
export const getDayText = (date?: DateInput) => {
  const day = localDate(date)
  return [day.year(), toTwoDigits(day.month() + 1), toTwoDigits(day.date())].join("-")
}

/** The difference a - b, both read in UTC: whole units truncated toward zero, or a fraction. */
export const getDiff = (a: DateInput, b: DateInput, unit: DateUnit, isFractional = false) =>
  utcDate(a).diff(utcDate(b), unit, isFractional)

export const addUnit = (date: DateInput, amount: number, unit: DateUnit) =>
  localDate(date).add(amount, unit)

export interface BirthInformation {
  years: number
  months: number
  days: number
  totalMonths: number
  totalDays: number
}

/** A child's age, split as people say it: whole years, then months, then days. */
export const getBirthInformation = (
  birthDay?: string,
  referenceDay = getDayText(),
): BirthInformation => {
  if (!birthDay) return { years: 0, months: 0, days: 0, totalMonths: 0, totalDays: 0 }
  const birth = localDate(birthDay)
  const reference = localDate(referenceDay)
  const years = reference.diff(birth, "years")
  const months = reference.diff(birth.add(years, "years"), "months")
  const days = reference.diff(birth.add(years, "years").add(months, "months"), "days")
  return {
    years,
    months,
    days,
    totalMonths: years * 12 + months,
    totalDays: reference.diff(birth, "days"),
  }
}

/** A child's age in months today, with its fraction; negative before the birth. */
export const getAgeInMonths = (birthDay: string) =>
  localDate(getDayText()).diff(localDate(birthDay), "months", true)

const getTimeSince = (date: DateInput) => {
  const origin = localDate(date)
  return Date.now() - origin.valueOf() - origin.utcOffset() * MINUTE
}

export const getDaysSinceDate = (date: DateInput) => Math.trunc(getTimeSince(date) / DAY)

export const getWeeksSinceDate = (date: DateInput) => Math.trunc(getTimeSince(date) / (7 * DAY))

/** Writes the wall-clock time of the device, or of UTC when `isUtcActive` is false. */
export const getLocallyFormattedDate = ({
  date,
  isUtcActive = true,
  localPreset = "fr",
  resultFormat,
}: {
  date: DateInput
  isUtcActive?: boolean
  localPreset?: string
  resultFormat: string
}) => localDate(date).utc(isUtcActive).locale(getDateLocaleName(localPreset)).format(resultFormat)

const ZONED_TEXT_LOCALE = "en-US"

/** The time of an instant in a zone, as "2024-12-31 13:45:07". */
export const formatInTimeZone = (date: Date, timeZone: string) =>
  new Intl.DateTimeFormat("en-us", {
    year: "numeric",
    month: "2-digit",
    day: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
    second: "2-digit",
    hourCycle: "h23",
    timeZone,
  })
    .format(date)
    .replace(/(\d{2})\/(\d{2})\/(\d{4}),/g, "$3-$1-$2")

declare global {
  interface Date {
    /** The engine's own conversion, under the name that `installDateText` gives it. */
    _toLocaleString?: Date["toLocaleString"]
  }
}

/**
 * Date libraries convert between zones by writing a date in "en-US" and reading it back, which
 * phone engines can't do with their own text. Called once, before anything else runs.
 */
export const installDateText = () => {
  if (Date.prototype._toLocaleString) return
  const engineText = Date.prototype.toLocaleString
  Date.prototype._toLocaleString = engineText
  Date.prototype.toLocaleString = function (
    this: Date,
    locale?: Intl.LocalesArgument,
    options?: Intl.DateTimeFormatOptions,
  ) {
    const isZoneAlone =
      locale === ZONED_TEXT_LOCALE && !!options?.timeZone && Object.keys(options).length === 1
    return isZoneAlone
      ? formatInTimeZone(this, options.timeZone!)
      : engineText.call(this, locale, options)
  }
}
