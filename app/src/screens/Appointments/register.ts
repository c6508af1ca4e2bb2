/*
 * Makes the appointment form known to the navigation, with its params' type merged into
 * `RouteParams` and its code loaded on demand.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { AppointmentParams } from "./openAppointment"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.APPOINTMENT_FORM_SCREEN]: AppointmentParams
  }
}

registerScreens({
  [JOURNALING_STACK.APPOINTMENT_FORM_SCREEN]: () => import("./AppointmentFormScreen"),
})
