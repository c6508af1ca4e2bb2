/*
 * Sets up the shared tracker home for feeds: the factory gets the cover, the recommendation, the
 * add action and the components for its sections.
 */
import { createTrackerHome } from "@/trackers/home/createTrackerHome"

import { CurrentFeedCard } from "./CurrentFeedCard"
import { feedTracker } from "./feedTracker"
import { openAddMeal } from "./navigation"
import { StatisticsSection } from "./StatisticsSection"
import { SummarySection } from "./SummarySection"

/** The feeding journal. */
export default createTrackerHome(feedTracker, {
  cover: require("@/resources/images/info_cover_breast.webp"),
  recommendation: "meal",
  addButtonId: "addChildFeedButton",
  // Passes on the date that the factory gives.
  openAdd: (child, feeds, date) => openAddMeal(child, feeds, { date }),
  Current: CurrentFeedCard,
  Summary: SummarySection,
  Statistics: StatisticsSection,
})
