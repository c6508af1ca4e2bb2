/*
 * Wraps the general measure form with what is common to the weight forms: the unit, the help
 * button, the earliest date and the texts. Values and handlers come from the caller and pass
 * through unchanged.
 */
import { useTranslation } from "react-i18next"

import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { InfoButton } from "@/trackers/home/InfoButton"
import {
  MeasureFormScreen,
  type MeasureFormScreenProps,
} from "@/trackers/measures/MeasureForm/MeasureFormScreen"

import { useWeightInfo } from "./useWeightInfo"

interface WeightFormProps
  extends Pick<
    MeasureFormScreenProps,
    "defaultValues" | "previousMeasure" | "forceDirty" | "onSave" | "onDelete" | "isDeleting"
  > {
  texts: "ADD_WEIGHT" | "EDIT_WEIGHT" | "INITIAL_WEIGHT"
}

/** The screen for all forms about the pregnant user's weight. */
export const WeightForm = ({ texts, ...form }: WeightFormProps) => {
  const { t } = useTranslation()
  const info = useWeightInfo()
  // The start of the current pregnancy is the minimum date given to the form.
  const { start } = useSelectCurrentPregnancy()
  // With "ADD_WEIGHT", the title's key is JOURNALING.WEIGHT.ADD_WEIGHT.NAVBAR. The title is
  // translated here, while the other labels are handed over as keys.
  const keys = `JOURNALING.WEIGHT.${texts}`
  return (
    <MeasureFormScreen
      {...form}
      title={t(`${keys}.NAVBAR`)}
      help={<InfoButton info={info} />}
      previousMeasureLabel={`${keys}.LAST`}
      newMeasureLabel={`${keys}.LABEL`}
      submitLabel={`${keys}.CTA`}
      deleteLabel={`${keys}.CTA2`}
      unit="kg"
      imperialFractionDigits={0}
      minimumDate={start}
    />
  )
}
