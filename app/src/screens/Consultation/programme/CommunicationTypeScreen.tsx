/*
 * Runs the shared communication type screen with the programme's flow in place.
 */
import { CommunicationTypeScreenBase } from "../booking/CommunicationTypeScreenBase"
import { PROGRAM_FLOW } from "../booking/flows"

const CommunicationTypeScreen = () => <CommunicationTypeScreenBase flow={PROGRAM_FLOW} />

export default CommunicationTypeScreen
