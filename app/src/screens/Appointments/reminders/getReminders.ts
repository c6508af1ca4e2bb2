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

const HOUR = 3_600_000
/** In the early evening, however early the appointment: nobody is woken for it. */
const EVENING = 18
const MORNING = 8
const FIRST_HOUR = 6
/** Phones keep a limited number; later ones get their turn when the earlier have passed. */
const MOST_REMINDERS = 32

/** The evening before, on the clock of wherever the phone is. */
const getEveningBefore = (start: number) =>
  localDate(start).subtract(1, "day").startOf("day").hour(EVENING).valueOf()

/**
 * When to remind of an appointment: the evening before or, where that has passed, in the morning or
 * an hour ahead. Nothing when it is too late for any of them.
 */
export const getReminderTime = (start: number, now = Date.now()) => {
  const morning = localDate(start).startOf("day").hour(MORNING).valueOf()
  const latest = start - HOUR
  return [
    getEveningBefore(start),
    ...(morning < latest ? [morning] : []),
    ...(localDate(latest).hour() >= FIRST_HOUR ? [latest] : []),
  ].find(time => time > now)
}

export const isEveningBefore = (time: number, start: number) => time === getEveningBefore(start)

/** A moved appointment is another one: it is reminded of again. */
export const getReminderKey = ({ id, start }: Pick<Appointment, "id" | "start">) => `${id} ${start}`

interface Situation {
  now?: number
  /** For when reminders were set before, by `getReminderKey`: once the time has come, one is enough. */
  known?: Record<string, number>
}

/** The notifications to schedule for the family's appointments. */
export const getReminders = (
  appointments: readonly Appointment[],
  t: TFunction,
  { now = Date.now(), known = {} }: Situation = {},
): ScheduledNotification[] =>
  appointments
    .flatMap(appointment => {
      const { reminder, start } = appointment
      const isOver = known[getReminderKey(appointment)] <= now
      const time = reminder && !isOver && getReminderTime(start, now)
      return time ? [{ ...appointment, time }] : []
    })
    .sort((one, other) => one.start - other.start)
    .slice(0, MOST_REMINDERS)
    .map(({ id, title, start, targetedChildId, time }) => ({
      id: `${ID_PREFIX}${id}`,
      time,
      channelId: REMINDER_CHANNEL,
      isImportant: true,
      title,
      body: [
        t(isEveningBefore(time, start) ? "COMMON.TOMORROW" : "COMMON.TODAY"),
        localDate(start).format("LT"),
      ].join(", "),
      data: {
        type: JOURNALING_NOTIFICATIONS_TYPE,
        subtype: targetedChildId
          ? JOURNALING_NOTIFICATIONS_SUBTYPES.CALENDAR
          : JOURNALING_NOTIFICATIONS_SUBTYPES.PREGNANCY_CALENDAR,
        initialDay: getDayText(start),
        ...(targetedChildId && { childId: String(targetedChildId) }),
      },
    }))

/** What is known of the reminders from now on; those of past appointments are forgotten. */
export const getTimes = (
  appointments: readonly Appointment[],
  reminders: readonly ScheduledNotification[],
  known: Record<string, number>,
  now = Date.now(),
): Record<string, number> =>
  Object.fromEntries(
    appointments
      .filter(({ start }) => start > now)
      .flatMap(appointment => {
        const key = getReminderKey(appointment)
        const set = reminders.find(({ id }) => id === `${ID_PREFIX}${appointment.id}`)
        const time = set?.time ?? known[key]
        return time === undefined ? [] : [[key, time]]
      }),
  )
