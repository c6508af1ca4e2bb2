import { clamp } from "@/domain/numbers"

/** The ages, in whole months, for which there is content month by month. */
export const CHILD_PROGRESSION_MONTH_BOUNDS = { min: 0, max: 23 }

export const getTargetMonth = (months: number) => clamp(months, CHILD_PROGRESSION_MONTH_BOUNDS)
