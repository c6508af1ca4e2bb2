/*
 * Builds the default-exported history screen of sleeps from the sleep tracker.
 */
import { createTrackerHistory } from "@/trackers/home/createTrackerHistory"

import { sleepTracker } from "./sleepTracker"

export default createTrackerHistory(sleepTracker)
