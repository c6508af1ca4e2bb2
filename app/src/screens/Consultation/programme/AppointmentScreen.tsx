/*
 * Runs the shared appointment screen with the programme's flow in place.
 */
import { AppointmentScreenBase } from "../booking/AppointmentScreenBase"
import { PROGRAM_FLOW } from "../booking/flows"

const AppointmentScreen = () => <AppointmentScreenBase flow={PROGRAM_FLOW} />

export default AppointmentScreen
