/** Nobody writes anything down for an earlier day. */
export const FIRST_CALENDAR_DAY = "2020-01-01"
