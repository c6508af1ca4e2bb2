import { clamp } from "@/domain/numbers"
import {
  getPregnancyAmenorrheaWeeksDuration,
  PREGNANCY_AMENORRHEA_WEEKS_OFFSET,
} from "@/domain/pregnancy"

export const getWeekBounds = (locale?: string) => ({
  min: PREGNANCY_AMENORRHEA_WEEKS_OFFSET,
  max: getPregnancyAmenorrheaWeeksDuration(locale),
})

/** Every week of a pregnancy that has a page. */
export const getWeeks = (locale?: string) => {
  const { min, max } = getWeekBounds(locale)
  return Array.from({ length: max - min + 1 }, (_, index) => min + index)
}

interface Opening {
  /** Of the pregnancy, if there is one. */
  currentWeek?: number
  /** The week that was asked for. */
  targetWeek?: number
  locale?: string
}

/** The place of the page to open on. */
export const getStartTab = ({ currentWeek, targetWeek, locale }: Opening) => {
  const bounds = getWeekBounds(locale)
  return clamp(targetWeek ?? (currentWeek || bounds.min), bounds) - bounds.min
}
