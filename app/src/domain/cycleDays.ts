import { addDays, differenceInDays } from "./calendarDays"
import {
  type CycleData,
  FERTILE_WINDOW_LENGTH,
  FERTILE_WINDOW_START_FROM_OVULATION,
  OVULATION_DAYS_FROM_END,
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

/** The same as days of the calendar. What would lie before a very short cycle is left out. */
export const getFertileDays = ({ startDate, durationInDay }: CycleSpan) => {
  const { ovulationDay, fertileStart, fertileEnd } = getFertilityInfo(durationInDay)
  const first = Math.max(0, fertileStart)
  return {
    start: addDays(startDate, first),
    length: Math.max(0, fertileEnd - first),
    ovulation: ovulationDay < 0 ? undefined : addDays(startDate, ovulationDay),
  }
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

export type PastCycle = CycleData & {
  /** Its length tells nothing of its fertile days. */
  hasPregnancy?: boolean
}

/** The cycles as the user lived them: one in which a pregnancy began lasts until then. */
export const endAtPregnancies = (
  cycles: readonly CycleData[],
  pregnancies: readonly Pregnancy[],
): PastCycle[] =>
  cycles.map((cycle, index) => {
    const next = cycles[index - 1]?.startDate
    const pregnancy = pregnancies.find(
      ({ start, endDate, expectedEnd }) =>
        cycle.startDate <= (endDate ?? expectedEnd) && (!next || start < next),
    )
    if (!pregnancy) return cycle
    const days = differenceInDays(cycle.startDate, pregnancy.start)
    const durationInDay = days > 0 ? Math.min(days, cycle.durationInDay) : cycle.durationInDay
    return { ...cycle, durationInDay, hasPregnancy: true }
  })

/** Whether a day lies in a pregnancy, where the cycle has no entries. */
export const isDateInPregnancyPeriod = (day: string, pregnancies: readonly Pregnancy[]) =>
  pregnancies.some(
    ({ start, endDate, expectedEnd }) => start <= day && day <= (endDate ?? expectedEnd),
  )
