/*
 * Passes the route's params to the form as props. `onNext` isn't among them, so saving goes back.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { AppointmentForm } from "./AppointmentForm"

const AppointmentFormScreen = () => (
  <AppointmentForm {...useScreenParams(JOURNALING_STACK.APPOINTMENT_FORM_SCREEN)} />
)

export default AppointmentFormScreen
