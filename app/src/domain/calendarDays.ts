/**
 * Days ("YYYY-MM-DD") and months ("YYYY-MM") as texts: they compare in the order of time, and no
 * zone or change of clocks can move them.
 */
const DAY = 86_400_000
const DAYS_IN_WEEK = 7

/** 0 is Sunday. */
export type Weekday = 0 | 1 | 2 | 3 | 4 | 5 | 6

const toTime = (day: string) => Date.parse(`${day}T00:00:00Z`)
const toDay = (time: number) => new Date(time).toISOString().slice(0, 10)

export const addDays = (day: string, count: number) => toDay(toTime(day) + count * DAY)

/** How many days after `from` the day `to` lies. */
export const differenceInDays = (from: string, to: string) => (toTime(to) - toTime(from)) / DAY

export const getEarliest = (...days: string[]) => days.sort()[0]

export const getLatest = (...days: string[]) => days.sort()[days.length - 1]

export const getWeekday = (day: string) => new Date(toTime(day)).getUTCDay() as Weekday

export const getMonthFromDay = (day: string) => day.slice(0, 7)

export const getDayFromMonth = (month: string) => `${month}-01`

const countMonths = (month: string) => Number(month.slice(0, 4)) * 12 + Number(month.slice(5)) - 1

export const addMonths = (month: string, count: number) => {
  const months = countMonths(month) + count
  const year = String(Math.floor(months / 12)).padStart(4, "0")
  return `${year}-${String((months % 12) + 1).padStart(2, "0")}`
}

/** How many months after `from` the month `to` lies. */
export const differenceInMonths = (from: string, to: string) => countMonths(to) - countMonths(from)

export const getDaysInMonth = (month: string) =>
  differenceInDays(getDayFromMonth(month), getDayFromMonth(addMonths(month, 1)))

/** How many days of the month before stand in a month's first week. */
export const getNumberOfEmptyDayItemsAtStart = (month: string, firstWeekDay: Weekday) =>
  (getWeekday(getDayFromMonth(month)) + DAYS_IN_WEEK - firstWeekDay) % DAYS_IN_WEEK

export const getWeeksInMonth = (month: string, firstWeekDay: Weekday) =>
  Math.ceil(
    (getNumberOfEmptyDayItemsAtStart(month, firstWeekDay) + getDaysInMonth(month)) / DAYS_IN_WEEK,
  )

/** The first day that a month's block of weeks shows, which can belong to the month before. */
export const getFirstDayShown = (month: string, firstWeekDay: Weekday) =>
  addDays(getDayFromMonth(month), -getNumberOfEmptyDayItemsAtStart(month, firstWeekDay))
