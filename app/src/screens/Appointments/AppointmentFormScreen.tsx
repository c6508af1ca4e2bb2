import { useScreenParams } from "@/navigation/useScreenParams"

import { AppointmentForm } from "./AppointmentForm"
import type { AppointmentParams } from "./openAppointment"

const AppointmentFormScreen = () => <AppointmentForm {...useScreenParams<AppointmentParams>()} />

export default AppointmentFormScreen
