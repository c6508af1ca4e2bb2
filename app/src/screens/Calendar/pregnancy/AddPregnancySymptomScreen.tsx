/*
 * Shows the shared day editor with the pregnancy symptoms, for the day in the route's `date`
 * parameter.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { DayEditor } from "../items/DayEditor"
import { SYMPTOM_DIARY } from "../items/diaryKinds"

const AddPregnancySymptomScreen = () => (
  <DayEditor
    diary={SYMPTOM_DIARY}
    day={useScreenParams(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN).date}
  />
)

export default AddPregnancySymptomScreen
