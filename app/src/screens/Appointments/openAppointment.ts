import type { Appointment } from "@/api/calendar/appointments"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

export interface AppointmentParams {
  /** The appointment to edit. */
  appointment?: Appointment
  /** The child that is selected first for a new appointment. */
  targetChildId?: number
  /** Doesn't offer the children: a new appointment is the user's. */
  userAppointmentOnly?: boolean
  /** The start of a new appointment, in ms since 1970. */
  initialDate?: number
}

export const openAppointment = (params: AppointmentParams) =>
  openTool(JOURNALING_STACK.APPOINTMENT_FORM_SCREEN, params)
