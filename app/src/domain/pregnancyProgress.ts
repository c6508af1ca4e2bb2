/*
 * Places a week of amenorrhea in its trimester and on a scale for the whole pregnancy, both from
 * the bounds of the locale.
 */
import { clamp, clampInterpolation } from "./numbers"
import { getPregnancyTrimesterBounds, type Trimester } from "./pregnancy"

export const getPregnancyTrimester = (amenorrheaWeeks: number, locale?: string): Trimester => {
  const bounds = getPregnancyTrimesterBounds(locale)
  if (amenorrheaWeeks < bounds[1].max) return 1
  return amenorrheaWeeks < bounds[2].max ? 2 : 3
}

/** From 0 to 1; each trimester counts one third, whatever its length. */
export const getPregnancyProgress = (amenorrheaWeeks: number, locale?: string) => {
  const trimesters = Object.values(getPregnancyTrimesterBounds(locale))
  // A trimester gives 0 before it begins and 1 once over. Week 27 outside France: (1 + 14/15 + 0)
  // / 3 is about 0.64.
  const sum = trimesters.reduce(
    (total, { min, max }) => total + clampInterpolation(amenorrheaWeeks, [min, max], [0, 1]),
    0,
  )
  return clamp(sum / trimesters.length, { min: 0, max: 1 })
}
