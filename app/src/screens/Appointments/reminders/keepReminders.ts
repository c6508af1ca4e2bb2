/*
 * Brings the phone's scheduled reminders into line with a wanted list, touching only what differs.
 * Each one carries its time, title and body as `content` in its data, by which a later run
 * recognizes it as unchanged.
 */
import {
  cancelNotification,
  createNotificationChannel,
  getScheduledNotifications,
  scheduleNotification,
} from "@/platform/notifications/notifications"
import type { ScheduledNotification } from "@/platform/notifications/notifications.types"
import { captureException } from "@/platform/vendors/crashReporting"

import { isReminder, REMINDER_CHANNEL } from "./getReminders"

const getContent = ({ time, title, body }: ScheduledNotification) =>
  JSON.stringify([time, title, body])

const reconcile = async (reminders: readonly ScheduledNotification[], channelName: string) => {
  const missing = new Map(reminders.map(reminder => [reminder.id, reminder]))
  for (const { id, data } of await getScheduledNotifications()) {
    // An unchanged reminder is struck off the list. A changed one stays on it and is scheduled
    // again under the same id. Notifications with other ids are left alone.
    const wanted = missing.get(id)
    if (wanted && data.content === getContent(wanted)) missing.delete(id)
    else if (isReminder(id) && !wanted) await cancelNotification(id)
  }
  if (!missing.size) return
  await createNotificationChannel({ id: REMINDER_CHANNEL, name: channelName, isImportant: true })
  for (const reminder of missing.values())
    await scheduleNotification({
      ...reminder,
      data: { ...reminder.data, content: getContent(reminder) },
    })
}

let lastRun: Promise<unknown> = Promise.resolve()

/** Schedules these reminders and removes all others. Calls are carried out one after the other. */
export const keepReminders = (reminders: readonly ScheduledNotification[], channelName: string) => {
  // The catch keeps the chain going: a failed run is reported, and the next one still starts.
  lastRun = lastRun.then(() => reconcile(reminders, channelName)).catch(captureException)
  return lastRun
}
