import { useScreenParams } from "@/navigation/useScreenParams"

import { DayEditor } from "../items/DayEditor"
import { SYMPTOM_DIARY } from "../items/diaryKinds"

const AddPregnancySymptomScreen = () => (
  <DayEditor diary={SYMPTOM_DIARY} day={useScreenParams<{ date: string }>().date} />
)

export default AddPregnancySymptomScreen
