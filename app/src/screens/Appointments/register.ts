import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [JOURNALING_STACK.APPOINTMENT_FORM_SCREEN]: () => import("./AppointmentFormScreen"),
})
