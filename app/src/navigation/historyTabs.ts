import { addUnit, getDayText, getDiff } from "@/domain/dates"
import { clamp } from "@/domain/numbers"

/** The title of a tab: the key of a text and its values. */
export interface HistoryTab {
  key: string
  options?: { dayNumber: number } | { context: number }
}

/** The tabs of a history: the oldest period first, the current one last. */
export type HistoryTabArgs = HistoryTab[]

const MAX_DAYS = 30
const MAX_WEEKS = 4

/** From `count - 1` down to 0. */
const countDown = (count: number) => Array.from({ length: count }, (_, at) => count - 1 - at)

const getWeekTabs = (key: string, weeks: number): HistoryTabArgs =>
  countDown(clamp(weeks || 1, { min: 1, max: MAX_WEEKS })).map(context => ({
    key,
    options: { context },
  }))

/** One tab a day since a birth, or since the start of a pregnancy. */
export const getDtHistoryTabs = (startDay: string): HistoryTabArgs => {
  const days = clamp(getDiff(getDayText(), startDay, "day") || 0, { min: 0, max: MAX_DAYS })
  return countDown(days + 1).map(dayNumber =>
    dayNumber
      ? { key: "DAILY_TIPS_HISTORY.TABS_PREFIX", options: { dayNumber } }
      : { key: "DAILY_TIPS_HISTORY.TAB_TODAY" },
  )
}

/** One tab a week since the child's second birthday. */
export const getWeeklyActivityHistoryTabs = (birthDay: string): HistoryTabArgs => {
  const secondBirthday = getDayText(addUnit(birthDay, 2, "years"))
  return getWeekTabs(
    "WEEKLY_ACTIVITIES.HISTORY.TAB",
    1 + getDiff(getDayText(), secondBirthday, "weeks"),
  )
}

export interface CyclePoint {
  /** The cycle of the attempt to conceive, from 1. */
  cycleNumber: number
  /** The place of the current tip within the cycle, from 1. */
  cyclePosition: number
}

export const getFertiTipsHistoryTabs = ({ cycleNumber, cyclePosition }: CyclePoint) =>
  getWeekTabs("FERTI_TIPS.HISTORY.TAB", cycleNumber === 1 ? cyclePosition : MAX_WEEKS)
