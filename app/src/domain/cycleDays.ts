import { addDays, differenceInDays } from "./calendarDays"
import {
  CYCLE_DURATION_DEFAULT,
  type CycleData,
  FERTILE_WINDOW_LENGTH,
  FERTILE_WINDOW_START_FROM_OVULATION,
  OVULATION_DAYS_FROM_END,
  STALE_CYCLE_DAYS_THRESHOLD,
} from "./cycle"
import { getDayText } from "./dates"
import type { Pregnancy } from "./user"

/** What the days of a cycle need to be known. */
export type CycleSpan = Pick<CycleData, "startDate" | "durationInDay"> &
  Partial<Pick<CycleData, "menstruationDurationInDay">>

/**
 * Where the fertile days and the ovulation lie in a cycle of so many days, counted from 0 on the
 * period's first day; `fertileEnd` is the day after the last fertile one. Everything that shows a
 * cycle asks here with its `durationInDay`: while a period is late, the days that were foretold stay
 * where they are, until the new period tells the true length. In very short cycles they lie before
 * day 0: nothing shows those.
 */
export const getFertilityInfo = (length: number) => {
  const ovulationDay = length - OVULATION_DAYS_FROM_END
  const fertileStart = ovulationDay - FERTILE_WINDOW_START_FROM_OVULATION
  return { ovulationDay, fertileStart, fertileEnd: fertileStart + FERTILE_WINDOW_LENGTH }
}

/** The days of a cycle, today included while it runs. */
export const getCycleDuration = (
  { startDate, durationInDay }: CycleSpan,
  isCurrent: boolean,
  today = getDayText(),
) => (isCurrent ? differenceInDays(startDate, today) + 1 : durationInDay)

/** The last day of a cycle; a running one lasts until today at least. */
export const endOfCycle = (
  { startDate, durationInDay }: CycleSpan,
  isCurrent: boolean,
  today = getDayText(),
) => {
  const end = addDays(startDate, durationInDay - 1)
  return isCurrent && today > end ? today : end
}

export const getNextCycleStart = (cycle: CycleData) =>
  cycle.nextCycleStartPrediction ?? addDays(cycle.startDate, cycle.durationInDay)

/** The cycles that are expected after the newest one and begin by the last day. */
export const getPredictedCycles = (newest: CycleData, lastDay: string): CycleSpan[] => {
  const durationInDay = newest.nextDurationPredictionInDay ?? CYCLE_DURATION_DEFAULT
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

/** No new period for so long that nothing can be told from the cycle any more. */
export const isStale = ({ startDate }: CycleSpan, today = getDayText()) =>
  differenceInDays(startDate, today) > STALE_CYCLE_DAYS_THRESHOLD

/** Nothing is noted about the cycle on the days of a pregnancy. */
export const isDateInPregnancyPeriod = (day: string, pregnancies: readonly Pregnancy[]) =>
  pregnancies.some(
    ({ start, endDate, expectedEnd }) => start <= day && day <= (endDate ?? expectedEnd),
  )
