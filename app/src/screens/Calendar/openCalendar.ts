/*
 * Opens the child's or the pregnancy calendar and logs the choice. The log isn't awaited, so
 * navigation doesn't wait for it, and parameters left out are passed on as undefined.
 */
import { logSelectChildCalendar, logSelectPregnancyCalendar } from "@/analytics/trackerEvents"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

/** `initialDay` opens the calendar on that day's detail. */
export const goToChildCalendarScreen = (childId?: number, initialDay?: string) => {
  void logSelectChildCalendar()
  openTool(JOURNALING_STACK.CHILD_CALENDAR, { childId, initialDay })
}

export const goToPregnancyCalendarScreen = (initialDay?: string) => {
  void logSelectPregnancyCalendar()
  openTool(JOURNALING_STACK.PREGNANCY_CALENDAR, { initialDay })
}
