import { addDays, differenceInDays } from "@/domain/calendarDays"
import type { CycleData } from "@/domain/cycle"
import { getDayText } from "@/domain/dates"

/** The days of periods: those that were, and those that are still expected of a running one. */
export type MarkedDates = Readonly<Record<string, { mark: "selected" | "predicted" } | undefined>>

export type MarkError = "invalidStartDate" | "closeToOtherMenstruations" | "invalidNewDate"

/** Periods that lie closer together are one, or a mistake. */
const FEWEST_DAYS_BETWEEN = 10

type Period = Pick<CycleData, "startDate" | "menstruationDurationInDay">

/** The day after a period's last one. */
const getEnd = ({ startDate, menstruationDurationInDay }: Period) =>
  addDays(startDate, menstruationDurationInDay)

const mark = (periods: readonly Period[]): MarkedDates => {
  const today = getDayText()
  const days = periods.flatMap(({ startDate, menstruationDurationInDay }) =>
    Array.from({ length: menstruationDurationInDay }, (_, at) => addDays(startDate, at)),
  )
  return Object.fromEntries(
    days.map(day => [day, { mark: day > today ? "predicted" : "selected" }] as const),
  )
}

/** A stored cycle without a length had at least its first day. */
export const getInitialMarkedDates = ({ startDate, menstruationDurationInDay }: Period) =>
  mark([{ startDate, menstruationDurationInDay: Math.max(1, menstruationDurationInDay) }])

/** The periods that the marks describe, oldest first: each is a run of days without a gap. */
export const markedToCycles = (markedDates: MarkedDates): Period[] => {
  const periods: Period[] = []
  for (const day of Object.keys(markedDates).sort()) {
    const last = periods.at(-1)
    if (last && getEnd(last) === day) last.menstruationDurationInDay += 1
    else periods.push({ startDate: day, menstruationDurationInDay: 1 })
  }
  return periods
}

interface Press {
  pressedDate: string
  /** How many days a new period gets. */
  meanCycleDuration: number
  markedDates: MarkedDates
  onError: (error: MarkError) => void
}

/**
 * Handles a press on a day: next to a period it extends it, inside it ends it the day before,
 * elsewhere it starts a new one. Returns the new marks, or undefined if the press isn't allowed.
 */
export const updateMultiMarkedDates = ({
  pressedDate,
  meanCycleDuration,
  markedDates,
  onError,
}: Press) => {
  const periods = markedToCycles(markedDates)
  const nextDay = addDays(pressedDate, 1)
  const before = periods.find(period => getEnd(period) === pressedDate)
  const after = periods.find(({ startDate }) => startDate === nextDay)

  if (pressedDate > getDayText()) {
    onError(before || markedDates[pressedDate] ? "invalidNewDate" : "invalidStartDate")
    return undefined
  }

  if (markedDates[pressedDate]) {
    const shorten = (period: Period) => {
      const length = differenceInDays(period.startDate, pressedDate)
      const isPressed = length >= 0 && pressedDate < getEnd(period)
      return isPressed ? { ...period, menstruationDurationInDay: length } : period
    }
    return mark(periods.map(shorten))
  }

  const startDate = before?.startDate ?? pressedDate
  const newEnd = before ? nextDay : addDays(pressedDate, meanCycleDuration)
  const end = after ? getEnd(after) : newEnd
  const others = periods.filter(period => period !== before && period !== after)
  const isTooClose = others.some(
    other =>
      differenceInDays(end, other.startDate) < FEWEST_DAYS_BETWEEN &&
      differenceInDays(getEnd(other), startDate) < FEWEST_DAYS_BETWEEN,
  )
  if (isTooClose) {
    onError("closeToOtherMenstruations")
    return undefined
  }
  const menstruationDurationInDay = differenceInDays(startDate, end)
  return mark([...others, { startDate, menstruationDurationInDay }])
}
