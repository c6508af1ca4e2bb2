/*
 * Binds the shared choice between phone and video to the draft and routes of CONSULTATION_FLOW.
 */
import { CommunicationTypeScreenBase } from "./CommunicationTypeScreenBase"
import { CONSULTATION_FLOW } from "./flows"

const CommunicationTypeScreen = () => <CommunicationTypeScreenBase flow={CONSULTATION_FLOW} />

export default CommunicationTypeScreen
