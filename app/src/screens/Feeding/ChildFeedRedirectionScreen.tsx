import { JOURNALING_STACK } from "@/navigation/routes"
import { createTrackerRedirection } from "@/trackers/home/createTrackerRedirection"

import { feedTracker } from "./feedTracker"
import type { AddMealParams } from "./navigation"

/** Prepares the new feed from the latest one. */
export default createTrackerRedirection(
  feedTracker,
  JOURNALING_STACK.ADD_MEAL_SCREEN,
  (child, [latest]): AddMealParams => ({
    childId: child.id,
    lastMeasure: latest?.type === "BOTTLE" ? latest : undefined,
    latestMeasure: latest?.type,
  }),
)
