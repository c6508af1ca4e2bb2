export interface ChatLocale {
  /** From 0, Sunday, to 6. */
  days: Record<number, string>
  /** From 0, January, to 11. */
  months: Record<number, string>
}

const toTable = (names: string): Record<number, string> => ({ ...names.split(" ") })

export const defaultLocale: ChatLocale = {
  days: toTable("Sun. Mon. Tue. Wed. Thu. Fri. Sat."),
  months: toTable("Jan. Feb. Mar. Apr. May Jun. Jul. Aug. Sep. Oct. Nov. Dec."),
}

type AnyDate = string | number | Date

const isValid = (date: Date) => !Number.isNaN(date.getTime())

export const isSameYear = (first: AnyDate, second: AnyDate = Date.now()) =>
  new Date(first).getFullYear() === new Date(second).getFullYear()

/**
 * Returns a function that tells when the day of a date began. Fast for dates in order, as most are
 * on the same day as the one before. A date that can't be read counts as the same day, too.
 */
export const createDayReader = () => {
  let start = Number.NaN
  let end = Number.NaN
  return (date: string) => {
    const time = Date.parse(date)
    if (Number.isNaN(time) || (time >= start && time < end)) return start
    const day = new Date(time)
    start = day.setHours(0, 0, 0, 0)
    end = day.setDate(day.getDate() + 1)
    return start
  }
}

/** "Tue. 5 Mar.", with the year unless it is this one; nothing for a date that can't be read. */
export const formatDate = (date: AnyDate, locale: ChatLocale) => {
  const day = new Date(date)
  if (!isValid(day)) return ""
  const text = `${locale.days[day.getDay()]} ${day.getDate()} ${locale.months[day.getMonth()]}`
  return isSameYear(day) ? text : `${text} ${day.getFullYear()}`
}

const twoDigits = (value: number) => String(value).padStart(2, "0")

/** "09:05"; nothing for a date that can't be read. */
export const formatTime = (date: AnyDate) => {
  const time = new Date(date)
  return isValid(time) ? `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}` : ""
}
