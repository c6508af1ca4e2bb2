import { clamp } from "@/domain/numbers"
import {
  getPregnancyAmenorrheaWeeksDuration,
  PREGNANCY_AMENORRHEA_WEEKS_OFFSET,
} from "@/domain/pregnancy"

export const getWeekBounds = (locale?: string) => ({
  min: PREGNANCY_AMENORRHEA_WEEKS_OFFSET,
  max: getPregnancyAmenorrheaWeeksDuration(locale),
})

/** The weeks that have a page. */
export const getWeeks = (locale?: string) => {
  const { min, max } = getWeekBounds(locale)
  return Array.from({ length: max - min + 1 }, (_, index) => min + index)
}

interface Opening {
  /** The week of the current pregnancy, if there is one. */
  currentWeek?: number
  /** The requested week. */
  targetWeek?: number
  locale?: string
}

/** The index of the page to open first. */
export const getStartTab = ({ currentWeek, targetWeek, locale }: Opening) => {
  const bounds = getWeekBounds(locale)
  return clamp(targetWeek ?? (currentWeek || bounds.min), bounds) - bounds.min
}
