/*
 * Ties the sleep timers to the shared timer notifications. A child's start is handed over only
 * while that child's timer runs; a paused or missing timer gives undefined.
 */
import { JOURNALING_NOTIFICATIONS_SUBTYPES } from "@/navigation/notificationRedirection"
import {
  type TrackerTimerNotification,
  useTimerNotifications,
} from "@/trackers/chronometers/useTimerNotifications"

const SLEEP: TrackerTimerNotification = {
  subtype: JOURNALING_NOTIFICATIONS_SUBTYPES.CHILD_SLEEP,
  name: "Sleep",
  texts: "JOURNALING.SLEEP.NOTIFICATION",
  getStart: ({ sleepTimers }, childId) =>
    sleepTimers[childId]?.isRunning ? sleepTimers[childId].start : undefined,
}

/** Shows a notification for the sleep that is being timed. */
export const useSendSleepNotification = () => useTimerNotifications(SLEEP)
