/*
 * Opens a sheet with an empty tasting form for one food and one child. The outer component owns
 * the sheet and the success message, while the inner one owns the saving and lives as long as the
 * sheet is visible. What the form returns is joined with the food's and the child's id before it
 * is saved.
 */
import { useTranslation } from "react-i18next"

import { logAddFood } from "@/analytics/trackerEvents"
import type { Food } from "@/api/foods"
import { useFoodDiversificationCreate } from "@/api/tastings"
import { BottomSheet, type BottomSheetProps } from "@/design/overlays/BottomSheet"
import { usePopup } from "@/design/overlays/Popup"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { TastingForm } from "./TastingForm"

interface AddFoodBottomSheetProps extends BottomSheetProps {
  food: Pick<Food, "id" | "name" | "foodCategory">
  childId: number
  onClose: () => void
}

/**
 * Full translation keys, not texts, so they don't depend on a key prefix.
 */
const getFailure = () => ({
  title: "FOOD_DIVERSIFICATION.ADD.ERROR.TITLE",
  description: "FOOD_DIVERSIFICATION.ADD.ERROR.DESCRIPTION",
  cta: "FOOD_DIVERSIFICATION.ADD.ERROR.CTA",
})

type NewTastingProps = Pick<AddFoodBottomSheetProps, "food" | "childId" | "onClose"> & {
  onSaved: () => void
}

const NewTasting = ({ food, childId, onClose, onSaved }: NewTastingProps) => {
  const { save, isSaving, failureAlert } = useSaveEntry(useFoodDiversificationCreate, {
    onSaved,
    leave: onClose,
    getFailure,
  })
  return (
    <>
      <TastingForm
        foodName={food.name}
        isSaving={isSaving}
        onSave={values =>
          void save({ ...values, foodId: food.id, childId }, () => {
            // The values come from this closure, so the event doesn't need the form to be mounted
            // still.
            void logAddFood({
              name: food.name,
              foodCategory: food.foodCategory.name,
              allergen: values.allergicReaction,
              reaction: values.score,
            })
          })
        }
      />
      {failureAlert}
    </>
  )
}

/** Notes that a child has tasted a food. */
export const AddFoodBottomSheet = ({ food, childId, ...sheet }: AddFoodBottomSheetProps) => {
  const { t } = useTranslation()
  // The screen's popup, as the sheet's own would close with it.
  const displayText = usePopup()
  // The form is mounted only while the sheet is visible. Closing it drops what was entered, and
  // the next opening starts with a new form.
  return (
    <BottomSheet backgroundColor="secondary" {...sheet}>
      {sheet.isVisible && (
        <NewTasting
          food={food}
          childId={childId}
          onClose={sheet.onClose}
          onSaved={() => displayText(t("FOOD_DIVERSIFICATION.ADD.SUCCESS"))}
        />
      )}
    </BottomSheet>
  )
}
