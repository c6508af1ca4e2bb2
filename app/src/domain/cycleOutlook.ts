import { addDays, differenceInDays } from "./calendarDays"
import { type CycleData, LONGEST_FORECAST_DAYS, STALE_CYCLE_DAYS_THRESHOLD } from "./cycle"
import { type CycleSpan, getNextCycleStart } from "./cycleDays"
import { getDayText } from "./dates"
import type { Pregnancy } from "./user"

/**
 * Where a user stands: "afterPregnancy" until the first period since, "stale" when none was entered
 * for so long that nothing can be told any more, "unknown" before the first one.
 */
export type CycleState = "unknown" | "running" | "pregnant" | "afterPregnancy" | "stale"

type KnownPregnancy = Pick<Pregnancy, "active" | "endDate">

export const getCycleState = (
  /** Of the newest cycle. */
  startDate: string | undefined,
  pregnancies: readonly KnownPregnancy[],
  today = getDayText(),
): CycleState => {
  if (pregnancies.some(({ active }) => active)) return "pregnant"
  if (pregnancies.some(({ endDate }) => endDate && (!startDate || startDate < endDate)))
    return "afterPregnancy"
  if (!startDate) return "unknown"
  return differenceInDays(startDate, today) > STALE_CYCLE_DAYS_THRESHOLD ? "stale" : "running"
}

/** What can be told of a cycle on a day. Whatever shows a cycle asks for it. */
export interface CycleOutlook {
  state: CycleState
  /** The newest cycle, by its expected length, unless nothing can be told of it. */
  running?: CycleSpan
  /** Those that follow it if no other period is entered, the next one first. */
  expected: readonly CycleSpan[]
}

interface OutlookOptions {
  pregnancies?: readonly KnownPregnancy[]
  today?: string
  /** The last day on which an expected cycle may begin. */
  lastDay?: string
}

const getExpectedCycles = (newest: CycleData, lastDay: string) => {
  const durationInDay = newest.nextDurationPredictionInDay ?? newest.durationInDay
  const menstruationDurationInDay = newest.nextMenstruationDurationPredictionInDay
  const cycles: CycleSpan[] = []
  if (durationInDay < 1) return cycles
  let startDate = getNextCycleStart(newest)
  while (startDate <= lastDay) {
    cycles.push({ startDate, durationInDay, menstruationDurationInDay })
    startDate = addDays(startDate, durationInDay)
  }
  return cycles
}

export const getCycleOutlook = (
  newest: CycleData | undefined,
  { pregnancies = [], today = getDayText(), lastDay = today }: OutlookOptions = {},
): CycleOutlook => {
  const state = getCycleState(newest?.startDate, pregnancies, today)
  // The cycle in which a pregnancy began keeps the days that were foretold.
  const isTold = state === "running" || state === "pregnant"
  if (!newest || !isTold) return { state, expected: [] }
  const isForetold =
    state === "running" &&
    (today < getNextCycleStart(newest) ||
      differenceInDays(newest.startDate, today) < LONGEST_FORECAST_DAYS)
  return { state, running: newest, expected: isForetold ? getExpectedCycles(newest, lastDay) : [] }
}
