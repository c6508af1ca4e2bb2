/*
 * Translates between a stored appointment and the values of the form's fields, and checks that the
 * end follows the start. In the form the end is a bare clock time, which `getEnd` places on the
 * day of the start, both for the check and for the draft.
 */
import type { Appointment, AppointmentDraft } from "@/api/calendar/appointments"
import { dateAt, getTimeText } from "@/domain/clockTime"
import { getDayText } from "@/domain/dates"

import type { AppointmentParams } from "./openAppointment"

const HALF_AN_HOUR = 30 * 60_000

/** Whose appointment it is. */
export type Target = { type: "child" | "appUser"; id: number }

export interface AppointmentValues {
  title: string
  targetedUser: Target
  start: Date
  /** A time of the day on which it starts: "10:30". */
  end: string
  reminder: boolean
  description: string
}

/** Half an hour is what most appointments take. */
export const getUsualEnd = (start: Date) => getTimeText(start.getTime() + HALF_AN_HOUR)

/**
 * A start at 23:40 with the end "00:10" gives ten past midnight of that same day, before the
 * start. No appointment from the form can therefore run past midnight.
 */
const getEnd = ({ start, end }: Pick<AppointmentValues, "start" | "end">) =>
  dateAt(getDayText(start), end)

export const endsAfterStart = (values: Pick<AppointmentValues, "start" | "end">) =>
  getEnd(values) > values.start

const getStoredTarget = ({ targetedAppUserId, targetedChildId }: Appointment): Target =>
  targetedAppUserId
    ? { type: "appUser", id: targetedAppUserId }
    : { type: "child", id: targetedChildId ?? 0 }

interface Family {
  userId?: number
  firstChildId?: number
}

/**
 * A stored appointment decides everything, and the other params are ignored. For a new one,
 * `userAppointmentOnly` outweighs `targetChildId`, which outweighs the first child.
 */
export const getStartingValues = (
  { appointment, targetChildId, userAppointmentOnly, initialDate = Date.now() }: AppointmentParams,
  { userId = 0, firstChildId = 0 }: Family,
): AppointmentValues => {
  if (appointment)
    return {
      title: appointment.title,
      targetedUser: getStoredTarget(appointment),
      start: new Date(appointment.start),
      end: getTimeText(appointment.end),
      reminder: appointment.reminder,
      description: appointment.description ?? "",
    }
  const start = new Date(initialDate)
  return {
    title: "",
    targetedUser: userAppointmentOnly
      ? { type: "appUser", id: userId }
      : { type: "child", id: targetChildId ?? firstChildId },
    start,
    end: getUsualEnd(start),
    reminder: false,
    description: "",
  }
}

/**
 * One id is set and the other is null, never left out. The converted fields have to follow the
 * spread, which would otherwise overwrite them.
 */
export const toDraft = ({ targetedUser, ...values }: AppointmentValues): AppointmentDraft => ({
  ...values,
  title: values.title.trim(),
  start: values.start.toISOString(),
  end: getEnd(values).toISOString(),
  targetedChildId: targetedUser.type === "child" ? targetedUser.id : null,
  targetedAppUserId: targetedUser.type === "appUser" ? targetedUser.id : null,
})
