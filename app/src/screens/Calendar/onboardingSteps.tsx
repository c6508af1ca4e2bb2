import { createOnboardingStep } from "@/trackers/entry/createAddScreen"

import { DayEditor } from "./items/DayEditor"
import { CARE_DIARY, SYMPTOM_DIARY } from "./items/diaryKinds"

/** The screens that add a day's entries, as steps of the onboarding. */
export const AddChildCareEntryOnboarding = createOnboardingStep(({ child, onSubmit }) => (
  <DayEditor diary={CARE_DIARY} child={child} disableBack onNext={onSubmit} />
))

export const AddPregnancySymptomScreenOnboarding = ({ onNext }: { onNext: () => void }) => (
  <DayEditor diary={SYMPTOM_DIARY} disableBack onNext={onNext} />
)
