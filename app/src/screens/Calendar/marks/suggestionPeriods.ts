/*
 * Turns suggestions into periods for a calendar, filed under the day on which each ends.
 * Suggestions are clipped to the bounds, then put into lanes so that two that share a day never
 * share a lane. Only then are they cut by week, so that all pieces of a suggestion keep the same
 * position. Days are compared as strings, which works because "YYYY-MM-DD" sorts by date.
 */
import {
  addDays,
  differenceInDays,
  getEarliest,
  getLatest,
  getWeekday,
  type Weekday,
} from "@/domain/calendarDays"
import type { DayPeriod } from "@/trackers/home/MonthCalendar/SplitCalendarDayItem"

/** Days, "YYYY-MM-DD", both included. */
export interface Span {
  start: string
  end: string
}

type Suggestion = Span & { title: string }

const overlaps = (one: Span, other: Span) => one.start <= other.end && other.start <= one.end

const compareDays = (one: string, other: string) => Number(one > other) - Number(one < other)

const clip = <Item extends Span>(items: readonly Item[], bounds: Span) =>
  items
    .filter(item => overlaps(item, bounds))
    .map(item => ({
      ...item,
      start: getLatest(item.start, bounds.start),
      end: getEarliest(item.end, bounds.end),
    }))

/** Assigns each item to the first free lane. */
const toLanes = <Item extends Span>(items: readonly Item[]) => {
  // The copy is needed because `sort` works in place and the caller's list is read-only.
  const sorted = [...items].sort(
    (one, other) => compareDays(one.start, other.start) || compareDays(one.end, other.end),
  )
  const lanes: Item[][] = []
  for (const item of sorted) {
    const free = lanes.find(lane => !lane.some(other => overlaps(item, other)))
    if (free) free.push(item)
    else lanes.push([item])
  }
  return lanes
}

const sliceByWeek = ({ start, end }: Span, firstWeekDay: Weekday) => {
  const pieces: Span[] = []
  for (let day = start; day <= end; ) {
    // With weeks from Monday (1), Wednesday (3) gives 6 - (3 + 7 - 1) % 7 = 4 days to Sunday.
    // Adding 7 keeps the remainder from going negative when the weekday is below the first one.
    const lastOfWeek = addDays(day, 6 - ((getWeekday(day) + 7 - firstWeekDay) % 7))
    const pieceEnd = getEarliest(lastOfWeek, end)
    pieces.push({ start: day, end: pieceEnd })
    day = addDays(pieceEnd, 1)
  }
  return pieces
}

interface PeriodOptions {
  suggestions: readonly Suggestion[]
  bounds: Span
  /** Splits periods at the end of each week, for calendars with several rows. */
  firstWeekDay?: Weekday
}

/** The periods of suggestions, by their last day. */
export const getSuggestionPeriods = ({ suggestions, bounds, firstWeekDay }: PeriodOptions) => {
  const periods = new Map<string, DayPeriod[]>()
  toLanes(clip(suggestions, bounds)).forEach((lane, position) => {
    for (const suggestion of lane) {
      const pieces =
        firstWeekDay === undefined ? [suggestion] : sliceByWeek(suggestion, firstWeekDay)
      for (const { start, end } of pieces) {
        // Both ends count: the 10th to the 14th is 4 days apart but lasts 5.
        const duration = differenceInDays(start, end) + 1
        periods.set(end, [
          ...(periods.get(end) ?? []),
          { label: suggestion.title, duration, position },
        ])
      }
    }
  })
  return periods
}
