import { differenceInDays } from "./calendarDays"
import { clamp } from "./numbers"

/**
 * Where a tip belongs: the cycle of the attempt to conceive, from 1, and the place within it, 1 to
 * 5.
 */
export interface FertiTipPlace {
  cn: number
  cp: number
}

interface CyclePoint {
  /** Of the running cycle. */
  cycleNumber: number
  currentCycleStartDate: string
  cycleDurationDay: number
  /** How many tips before the current one. */
  offset?: number
}

const SHORT_CYCLE = 28

/** The place of this week's tip, or of an earlier one. A short cycle leaves out the second tip. */
export const getFertitipsQuery = (
  { cycleNumber, currentCycleStartDate, cycleDurationDay, offset = 0 }: CyclePoint,
  today: string,
): FertiTipPlace => {
  const isShort = cycleDurationDay <= SHORT_CYCLE
  const slots = isShort ? 4 : 5
  const weeks = Math.ceil(differenceInDays(currentCycleStartDate, today) / 7)
  // Counted on from the first tip of the attempt, which has none before it.
  const slot = clamp(weeks, { min: 1, max: slots }) - 1
  const tip = (cycleNumber - 1) * slots + slot - offset
  if (tip < 0) return { cn: 1, cp: 1 }
  const place = (tip % slots) + 1
  return { cn: Math.floor(tip / slots) + 1, cp: isShort && place > 1 ? place + 1 : place }
}
