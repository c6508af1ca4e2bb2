/*
 * Sets up the diapers' home from the shared tracker home, giving it the tracker, its two sections
 * and the way to add an entry.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { createTrackerHome } from "@/trackers/home/createTrackerHome"
import { openTool } from "@/trackers/openTool"

import { diaperTracker } from "./diaperTracker"
import { StatisticsSection } from "./StatisticsSection"
import { SummarySection } from "./SummarySection"

export default createTrackerHome(diaperTracker, {
  cover: require("@/resources/images/info_cover_diaper.webp"),
  recommendation: "diaper",
  addButtonId: "addDiaperButton",
  // The second argument is not needed; the date is passed on so that the form can start from it.
  openAdd: (child, _, date) =>
    openTool(JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId: child.id, date }),
  Summary: SummarySection,
  Statistics: StatisticsSection,
})
