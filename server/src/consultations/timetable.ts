import { createChance } from "../demo/days.ts"

/** A time that can be booked. */
export interface Slot {
  startDate: string
  endDate: string
}

const ZONE = "Europe/Paris"
const MINUTE_MS = 60_000
const DAY_MS = 24 * 60 * MINUTE_MS
export const SLOT_MINUTES = 20

const DAYS_AHEAD = 12
const FIRST_NOTICE_MS = 60 * MINUTE_MS

/** Start and end, in hours of the practice's clock. */
const WEEKDAY: [number, number][] = [
  [9, 12],
  [14, 18],
]
const WEEKEND: [number, number][] = [[10, 14]]

const clock = new Intl.DateTimeFormat("en-CA", {
  timeZone: ZONE,
  year: "numeric",
  month: "2-digit",
  day: "2-digit",
  hour: "2-digit",
  minute: "2-digit",
  hourCycle: "h23",
})

/** How far the practice's clock is ahead of UTC at an instant. */
const offsetAt = (time: number) => {
  const part = Object.fromEntries(clock.formatToParts(time).map(({ type, value }) => [type, value]))
  const shown = Date.parse(`${part.year}-${part.month}-${part.day}T${part.hour}:${part.minute}Z`)
  return shown - Math.floor(time / MINUTE_MS) * MINUTE_MS
}

/** The instant of a time of day ("YYYY-MM-DD" and hours) at the practice. */
export const atPractice = (day: string, hour: number) => {
  const shown = Date.parse(`${day}T00:00Z`) + hour * 60 * MINUTE_MS
  const guess = shown - offsetAt(shown)
  return shown - offsetAt(guess)
}

const practiceDay = (time: number) => clock.format(time).slice(0, 10)

/** The slots of a day. Some are always taken, as if by other families. */
const slotsOf = (day: string) => {
  const noon = Date.parse(`${day}T12:00Z`)
  const isWeekend = [0, 6].includes(new Date(noon).getUTCDay())
  const chance = createChance(noon / DAY_MS)
  return (isWeekend ? WEEKEND : WEEKDAY)
    .flatMap(([from, to]) => {
      const count = ((to - from) * 60) / SLOT_MINUTES
      return Array.from({ length: count }, (_, index) => atPractice(day, from) + index * slotMs)
    })
    .filter(() => isWeekend || !chance.is(0.3))
}

const slotMs = SLOT_MINUTES * MINUTE_MS

export const toSlot = (start: number, minutes = SLOT_MINUTES): Slot => ({
  startDate: new Date(start).toISOString(),
  endDate: new Date(start + minutes * MINUTE_MS).toISOString(),
})

/** The slots of the coming days. */
export const listOpeningHours = (now: number): Slot[] =>
  Array.from({ length: DAYS_AHEAD }, (_, ahead) => slotsOf(practiceDay(now + ahead * DAY_MS)))
    .flat()
    .filter(start => start > now + FIRST_NOTICE_MS)
    .map(start => toSlot(start))

export const describeTime = (time: string, locale: string) =>
  new Date(time).toLocaleString(locale, {
    timeZone: ZONE,
    dateStyle: "full",
    timeStyle: "short",
  })
