import { useTranslation } from "react-i18next"

import {
  type FoodMeasure,
  useFoodDiversificationDelete,
  useFoodDiversificationEdit,
} from "@/api/tastings"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { usePopup } from "@/design/overlays/Popup"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { TastingForm } from "./TastingForm"

interface EditedTastingProps {
  measure: FoodMeasure
  onClose: () => void
  displayText: ReturnType<typeof usePopup>
}

const getFailure = () => ({
  title: "FOOD_DIVERSIFICATION.EDIT.ERROR.TITLE",
  description: "FOOD_DIVERSIFICATION.EDIT.ERROR.DESCRIPTION",
  cta: "FOOD_DIVERSIFICATION.EDIT.ERROR.CTA",
})

const EditedTasting = ({ measure, onClose, displayText }: EditedTastingProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.EDIT" })
  const tell = (text: string) => ({
    onSaved: () => displayText(t(text)),
    leave: onClose,
    getFailure,
  })
  const change = useSaveEntry(useFoodDiversificationEdit, tell("SUCCESS"))
  const deletion = useSaveEntry(useFoodDiversificationDelete, tell("DELETE"))
  return (
    <>
      <TastingForm
        measure={measure}
        isSaving={change.isSaving || deletion.isSaving}
        onSave={values => void change.save({ ...measure, ...values })}
        onDelete={() => void deletion.save(measure.id)}
      />
      {change.failureAlert}
      {deletion.failureAlert}
    </>
  )
}

interface EditFoodBottomSheetProps {
  /** The sheet is open while there is one. */
  measure?: FoodMeasure
  onClose: () => void
}

/** Changes or deletes a tasting. */
export const EditFoodBottomSheet = ({ measure, onClose }: EditFoodBottomSheetProps) => {
  // Of the screen: the sheet's own would close with it.
  const displayText = usePopup()
  return (
    <BottomSheet isVisible={!!measure} onClose={onClose}>
      {measure && (
        <EditedTasting
          key={measure.id}
          measure={measure}
          onClose={onClose}
          displayText={displayText}
        />
      )}
    </BottomSheet>
  )
}
