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

/** The fields that determine the days of a cycle. */
export type CycleSpan = Pick<CycleData, "startDate" | "durationInDay"> &
  Partial<Pick<CycleData, "menstruationDurationInDay">>

/**
 * The fertile days and the ovulation of a cycle of this length, counted from 0 on the first day of
 * the period; `fertileEnd` is the day after the last fertile one. Pass the cycle's `durationInDay`,
 * also while the period is late: the predicted days stay in place until the new period shows the
 * true length. In very short cycles the days can be negative and aren't shown.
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

/** Whether the last period is so long ago that nothing can be predicted from it. */
export const isStale = ({ startDate }: CycleSpan, today = getDayText()) =>
  differenceInDays(startDate, today) > STALE_CYCLE_DAYS_THRESHOLD

/** Whether a day lies in a pregnancy, where the cycle has no entries. */
export const isDateInPregnancyPeriod = (day: string, pregnancies: readonly Pregnancy[]) =>
  pregnancies.some(
    ({ start, endDate, expectedEnd }) => start <= day && day <= (endDate ?? expectedEnd),
  )
