/*
 * Makes the shared history screen for the diaper tracker.
 */
import { createTrackerHistory } from "@/trackers/home/createTrackerHistory"

import { diaperTracker } from "./diaperTracker"

export default createTrackerHistory(diaperTracker)
