import { JOURNALING_STACK } from "@/navigation/routes"
import { createTrackerRedirection } from "@/trackers/home/createTrackerRedirection"

import { feedTracker } from "./feedTracker"
import type { AddMealParams } from "./navigation"

/** Loads the latest feed, from which the new one starts. */
export default createTrackerRedirection(
  feedTracker,
  JOURNALING_STACK.ADD_MEAL_SCREEN,
  (child, [latest]): AddMealParams => ({
    childId: child.id,
    lastMeasure: latest?.type === "BOTTLE" ? latest : undefined,
    latestMeasure: latest?.type,
  }),
)
