import { JOURNALING_NOTIFICATIONS_SUBTYPES } from "@/navigation/notificationRedirection"
import type { RootState } from "@/store/store"
import {
  type TrackerTimerNotification,
  useTimerNotifications,
} from "@/trackers/chronometers/useTimerNotifications"

type Sides = RootState["breastfeedTimers"][number]

/** From when one chronometer alone would show the time of both sides. It stays while a side runs. */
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

/** Shows the feed that is being timed among the phone's notifications. */
export const useSendBreastfeedNotification = () => useTimerNotifications(BREASTFEED)
