import type { TFunction } from "i18next"

import type { Appointment } from "@/api/calendar/appointments"
import { getDayText, localDate } from "@/domain/dates"
import {
  JOURNALING_NOTIFICATIONS_SUBTYPES,
  JOURNALING_NOTIFICATIONS_TYPE,
} from "@/navigation/notificationRedirection"
import type { ScheduledNotification } from "@/platform/notifications/notifications.types"

export const REMINDER_CHANNEL = "appointment_reminders"
const ID_PREFIX = "appointment-"

export const isReminder = (id: string) => id.startsWith(ID_PREFIX)

/** In the early evening, however early the appointment: nobody is woken for it. */
const REMINDER_HOUR = 18
/**
 * Phones keep only a limited number. Later reminders are scheduled when earlier ones have passed.
 */
const MOST_REMINDERS = 32

/** The evening before, on the clock of wherever the phone is. */
const getReminderTime = (start: number) =>
  localDate(start).subtract(1, "day").startOf("day").hour(REMINDER_HOUR).valueOf()

/** The notifications to schedule for the family's appointments. */
export const getReminders = (
  appointments: readonly Appointment[],
  t: TFunction,
  now = Date.now(),
): ScheduledNotification[] =>
  appointments
    .filter(({ reminder, start }) => reminder && getReminderTime(start) > now)
    .sort((one, other) => one.start - other.start)
    .slice(0, MOST_REMINDERS)
    .map(({ id, title, start, targetedChildId }) => ({
      id: `${ID_PREFIX}${id}`,
      time: getReminderTime(start),
      channelId: REMINDER_CHANNEL,
      isImportant: true,
      title,
      body: `${t("COMMON.TOMORROW")}, ${localDate(start).format("LT")}`,
      data: {
        type: JOURNALING_NOTIFICATIONS_TYPE,
        subtype: targetedChildId
          ? JOURNALING_NOTIFICATIONS_SUBTYPES.CALENDAR
          : JOURNALING_NOTIFICATIONS_SUBTYPES.PREGNANCY_CALENDAR,
        initialDay: getDayText(start),
        ...(targetedChildId && { childId: String(targetedChildId) }),
      },
    }))
