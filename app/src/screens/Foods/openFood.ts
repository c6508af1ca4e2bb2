/*
 * Opens the detail screen of a food for a child and logs views of foods, as two independent calls
 * that the caller combines.
 */
import { logViewFood } from "@/analytics/trackerEvents"
import type { Food } from "@/api/foods"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

export const openFood = ({ foodId, childId }: { foodId: number; childId: number }) =>
  openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_DETAIL_SCREEN, { foodId, childId })

/**
 * Nobody waits for the log, so opening the food isn't held up.
 */
export const logFoodView = ({ name, allergen, foodCategory }: Food) =>
  void logViewFood({ name, allergen, foodCategory: foodCategory.name })
