/** The professionals work in Paris. */

const HOUR = 3_600_000

/** Both clock changes of the European Union: the last Sunday of a month, at one in the morning UTC. */
const getClockChange = (year: number, month: number) => {
  const lastDay = new Date(Date.UTC(year, month + 1, 0))
  return lastDay.getTime() - lastDay.getUTCDay() * 24 * HOUR + HOUR
}

/** Minutes by which the practice's clock is ahead of UTC. */
export const getPracticeOffset = (date: Date) => {
  const year = date.getUTCFullYear()
  const time = date.getTime()
  const isSummer = time >= getClockChange(year, 2) && time < getClockChange(year, 9)
  return isSummer ? 120 : 60
}

/** The device's zone as "UTC+5:30". */
export const getZoneName = (date: Date) => {
  const offset = -date.getTimezoneOffset()
  const minutes = Math.abs(offset) % 60
  const hours = Math.trunc(Math.abs(offset) / 60)
  const sign = offset < 0 ? "-" : "+"
  return `UTC${sign}${hours}${minutes ? `:${String(minutes).padStart(2, "0")}` : ""}`
}

/** The device's zone, where its clock differs from the practice's. */
export const getForeignZone = (date: Date) =>
  -date.getTimezoneOffset() === getPracticeOffset(date) ? undefined : getZoneName(date)
