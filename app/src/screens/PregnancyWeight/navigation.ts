import type { UserWeightMeasure } from "@/api/userWeights"
import { JOURNALING_STACK } from "@/navigation/routes"

/** The measure as the forms are told it. */
export interface WeightParams {
  measure: { date: string; value: number }
}

/**
 * The screen that takes the next weight, and its parameters. Only where no weighing is known to
 * exist does it ask for the weight at the start; `weights` is absent when they couldn't be read.
 */
export const getNextWeightScreen = (weights?: readonly UserWeightMeasure[]) => {
  const latest = weights?.at(-1)
  if (weights && !latest) return { screen: JOURNALING_STACK.ADD_START_WEIGHT_SCREEN }
  const params: Partial<WeightParams> = latest
    ? { measure: { date: latest.date, value: latest.weight } }
    : {}
  return { screen: JOURNALING_STACK.ADD_WEIGHT_SCREEN, params }
}
