import type { TFunction } from "i18next"

import { differenceInDays } from "@/domain/calendarDays"
import { PREGNANCY_AMENORRHEA_WEEKS_OFFSET } from "@/domain/pregnancy"

interface PregnancyDay {
  day: string
  /** Missing without a pregnancy. */
  start?: string
  expectedEnd?: string
}

/** The number of days between the start of the pregnancy and a day; undefined outside of it. */
export const getPregnancyDays = ({ day, start, expectedEnd }: PregnancyDay) =>
  start && expectedEnd && start <= day && day <= expectedEnd
    ? differenceInDays(start, day)
    : undefined

/** "12 weeks and 3 days" */
export const getElapsedTimeLabel = (pregnancyDay: PregnancyDay, t: TFunction) => {
  const days = getPregnancyDays(pregnancyDay)
  if (days === undefined) return undefined
  const count = Math.floor(days / 7) + PREGNANCY_AMENORRHEA_WEEKS_OFFSET
  const weeks = t("COMMON.AMENORRHEA_WEEKS", { count })
  const rest = days % 7
  return rest ? weeks + t("COMMON.AND") + t("COMMON.VALUE.DAY", { count: rest }) : weeks
}

interface Remaining {
  /** Negative once the due day has passed. */
  remainingDays: number
}

/** The weeks and days until the due day, or since it, with the key of their text. */
export const getRemainingTime = ({ remainingDays }: Remaining) => {
  const distance = Math.abs(remainingDays)
  const weeks = Math.floor(distance / 7)
  const days = distance % 7
  const getContext = () => {
    if (!distance) return "today"
    if (!weeks) return "daysOnly"
    return days ? undefined : "weeksOnly"
  }
  return { weeks, days, context: getContext() }
}
