/*
 * Binds the shared slot screen to the draft and routes of CONSULTATION_FLOW.
 */
import { AppointmentScreenBase } from "./AppointmentScreenBase"
import { CONSULTATION_FLOW } from "./flows"

const AppointmentScreen = () => <AppointmentScreenBase flow={CONSULTATION_FLOW} />

export default AppointmentScreen
