import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { addDays, addMonths, getDaysInMonth, getMonthFromDay } from "@/domain/calendarDays"
import { getPregnancyWeeksDuration, PREGNANCY_AMENORRHEA_WEEKS_OFFSET } from "@/domain/pregnancy"
import type { AgeLabel } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"
import type { DayPeriod } from "@/trackers/home/MonthCalendar/SplitCalendarDayItem"

import type { ItemKind } from "../items/itemKinds"
import type { Span } from "./suggestionPeriods"

export interface CalendarDayRecord {
  ageLabel?: AgeLabel
  /** The week of amenorrhea that begins on this day. */
  pregnancyWeek?: number
  pictograms?: PictogramName[]
  /** Periods of suggestions that end on this day. */
  periods?: DayPeriod[]
  hasKeyMoment?: boolean
  /** What all of this says. */
  words?: string
}

export type DayMarks = Record<string, CalendarDayRecord | undefined>

const isWithin = ({ start, end }: Span, day: string) => start <= day && day <= end

/** The same day some months later, or the last day of a shorter month. */
const addMonthsToDay = (day: string, count: number) => {
  const month = addMonths(getMonthFromDay(day), count)
  const dayOfMonth = Math.min(Number(day.slice(8)), getDaysInMonth(month))
  return `${month}-${String(dayOfMonth).padStart(2, "0")}`
}

const FIRST_YEAR_MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]

/** The days on which a child turns a month older, later a year. */
export const getAgeLabels = (
  birthDay: string,
  bounds: Span,
  getUnit: (unit: "MONTH" | "YEAR", count: number) => string,
  getWords?: typeof getUnit,
) => {
  const labels = new Map<string, AgeLabel>()
  const add = (day: string, value: number, unit: "MONTH" | "YEAR") => {
    if (isWithin(bounds, day))
      labels.set(day, {
        value,
        unit: ` ${getUnit(unit, value)}`,
        words: getWords?.(unit, value),
      })
  }
  for (const months of FIRST_YEAR_MONTHS) add(addMonthsToDay(birthDay, months), months, "MONTH")
  for (let years = 1; ; years++) {
    const day = addMonthsToDay(birthDay, years * 12)
    if (day > bounds.end) return labels
    add(day, years, "YEAR")
  }
}

export const getPregnancyWeeks = (start: string, locale: string, bounds: Span) => {
  const weeks = new Map<string, number>()
  for (let week = 0; week <= getPregnancyWeeksDuration(locale); week++) {
    const day = addDays(start, week * 7)
    if (isWithin(bounds, day)) weeks.set(day, week + PREGNANCY_AMENORRHEA_WEEKS_OFFSET)
  }
  return weeks
}

interface PictogramSources {
  kind: Pick<ItemKind, "groups" | "getGroup">
  items: readonly { date: string; symptom: string }[]
  appointmentDays: readonly string[]
  trackerDays?: readonly { picto: PictogramName; days: readonly string[] }[]
}

/** A pictogram for each kind of entry on a day: appointments first, trackers last. */
export const getDayPictograms = ({
  kind,
  items,
  appointmentDays,
  trackerDays = [],
}: PictogramSources) => {
  const found = new Map<string, PictogramName[]>()
  const add = (picto: PictogramName, days: Iterable<string>) => {
    for (const day of new Set(days)) found.set(day, [...(found.get(day) ?? []), picto])
  }
  add("Calendar", appointmentDays)
  for (const group of kind.groups) {
    const own = items.filter(({ symptom }) => kind.getGroup(symptom) === group)
    add(
      group.picto as PictogramName,
      own.map(({ date }) => date),
    )
  }
  for (const { picto, days } of trackerDays) add(picto, days)
  return found
}

/** Joins the words of each day, in the order of the lists. */
export const joinWords = (lists: Iterable<readonly [day: string, words?: string]>[]) => {
  const found = new Map<string, string>()
  for (const list of lists)
    for (const [day, words] of list)
      if (words) found.set(day, [found.get(day), words].filter(Boolean).join(", "))
  return found
}

export type MarkMaps = {
  [Field in keyof CalendarDayRecord]: ReadonlyMap<string, CalendarDayRecord[Field]>
}

/** Joins several maps of marks into one, by day. */
export const joinMarks = (maps: MarkMaps): DayMarks => {
  const marks: DayMarks = {}
  for (const [field, days] of Object.entries(maps))
    for (const [day, value] of days) marks[day] = { ...marks[day], [field]: value }
  return marks
}
