import { addDays, differenceInDays } from "./calendarDays"
import {
  type CycleData,
  FERTILE_WINDOW_LENGTH,
  FERTILE_WINDOW_START_FROM_OVULATION,
  OVULATION_DAYS_FROM_END,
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

/** Nothing is noted about the cycle on the days of a pregnancy. */
export const isDateInPregnancyPeriod = (day: string, pregnancies: readonly Pregnancy[]) =>
  pregnancies.some(
    ({ start, endDate, expectedEnd }) => start <= day && day <= (endDate ?? expectedEnd),
  )
