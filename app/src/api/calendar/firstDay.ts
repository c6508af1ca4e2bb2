/** The first day that can have entries. */
export const FIRST_CALENDAR_DAY = "2020-01-01"
