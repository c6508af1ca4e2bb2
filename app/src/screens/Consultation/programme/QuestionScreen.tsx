/*
 * Runs the shared context screen with the programme's flow in place.
 */
import { AddContextScreenBase } from "../booking/AddContextScreenBase"
import { PROGRAM_FLOW } from "../booking/flows"

const QuestionScreen = () => <AddContextScreenBase flow={PROGRAM_FLOW} />

export default QuestionScreen
