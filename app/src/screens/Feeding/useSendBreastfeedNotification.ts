import { JOURNALING_NOTIFICATIONS_SUBTYPES } from "@/navigation/notificationRedirection"
import type { RootState } from "@/store/store"
import {
  type TrackerTimerNotification,
  useTimerNotifications,
} from "@/trackers/chronometers/useTimerNotifications"

type Sides = RootState["breastfeedTimers"][number]

/**
 * The start that makes one chronometer show the time of both sides. It doesn't change while a side
 * runs.
 */
export const getCombinedStart = ({ left, right }: Sides) => {
  const sides = [left, right].flatMap(side => side ?? [])
  if (!sides.some(({ isRunning }) => isRunning)) return undefined
  const elapsed = sides.reduce((sum, { start, now }) => sum + now - start, 0)
  return Math.max(...sides.map(({ now }) => now)) - elapsed
}

const BREASTFEED: TrackerTimerNotification = {
  subtype: JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_FEED,
  name: "Breastfeed",
  texts: "JOURNALING.FEED.NOTIFICATION",
  getStart: ({ breastfeedTimers }, childId) =>
    breastfeedTimers[childId] && getCombinedStart(breastfeedTimers[childId]),
}

/** Shows a notification for the feed that is being timed. */
export const useSendBreastfeedNotification = () => useTimerNotifications(BREASTFEED)
