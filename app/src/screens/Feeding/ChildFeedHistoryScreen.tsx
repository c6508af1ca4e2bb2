/*
 * Hands the feed tracker to the shared factory of history screens.
 */
import { createTrackerHistory } from "@/trackers/home/createTrackerHistory"

import { feedTracker } from "./feedTracker"

export default createTrackerHistory(feedTracker)
