import type { Appointment } from "@/api/calendar/appointments"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

export interface AppointmentParams {
  /** The one to edit. */
  appointment?: Appointment
  /** The child chosen first for a new one. */
  targetChildId?: number
  /** Without the choice of a child: a new one is the user's. */
  userAppointmentOnly?: boolean
  /** When a new one starts, in ms since 1970. */
  initialDate?: number
}

export const openAppointment = (params: AppointmentParams) =>
  openTool(JOURNALING_STACK.APPOINTMENT_FORM_SCREEN, params)
