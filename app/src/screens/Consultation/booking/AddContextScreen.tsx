/*
 * Binds the shared reason screen to the draft and routes of CONSULTATION_FLOW.
 */
import { AddContextScreenBase } from "./AddContextScreenBase"
import { CONSULTATION_FLOW } from "./flows"

const AddContextScreen = () => <AddContextScreenBase flow={CONSULTATION_FLOW} />

export default AddContextScreen
