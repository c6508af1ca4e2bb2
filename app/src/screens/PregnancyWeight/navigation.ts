import type { UserWeightMeasure } from "@/api/userWeights"
import { JOURNALING_STACK } from "@/navigation/routes"

/** A weight, as passed to the forms. */
export interface WeightParams {
  measure: { date: string; value: number }
}

/**
 * The screen that adds the next weight, with its parameters. It asks for the initial weight only if
 * there is none. Leave `weights` out if they couldn't be loaded.
 */
export const getNextWeightScreen = (weights?: readonly UserWeightMeasure[]) => {
  const latest = weights?.at(-1)
  if (weights && !latest) return { screen: JOURNALING_STACK.ADD_START_WEIGHT_SCREEN }
  const params: Partial<WeightParams> = latest
    ? { measure: { date: latest.date, value: latest.weight } }
    : {}
  return { screen: JOURNALING_STACK.ADD_WEIGHT_SCREEN, params }
}
