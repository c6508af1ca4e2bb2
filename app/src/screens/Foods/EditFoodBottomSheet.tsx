/*
 * Lets a parent change or delete a tasting in a sheet that opens when a tasting is set. Changing
 * and deleting are two separate savings with the same callbacks, and while either runs the form is
 * told that it is saving. A tasting with an allergic reaction is deleted after a question, another
 * one at once.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useFoodDiversificationDelete, useFoodDiversificationEdit } from "@/api/tastings"
import { AlertModal } from "@/design/overlays/AlertModal"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { usePopup } from "@/design/overlays/Popup"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import type { Tasting } from "./foodLists"
import { TastingForm } from "./TastingForm"

interface EditedTastingProps {
  tasting: Tasting
  onClose: () => void
  displayText: ReturnType<typeof usePopup>
}

const getFailure = () => ({
  title: "FOOD_DIVERSIFICATION.EDIT.ERROR.TITLE",
  description: "FOOD_DIVERSIFICATION.EDIT.ERROR.DESCRIPTION",
  cta: "FOOD_DIVERSIFICATION.EDIT.ERROR.CTA",
})

const EditedTasting = ({ tasting, onClose, displayText }: EditedTastingProps) => {
  // The tasting without its food is what the form starts from. On saving, the form's values are
  // laid over it, so fields the form doesn't return keep their old value, and the untouched
  // measure goes along as before.
  const { food, ...measure } = tasting
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.EDIT" })
  // Both savings differ only in the success text. That key is read under the EDIT prefix, while
  // getFailure gives full keys.
  const tell = (text: string) => ({
    onSaved: () => displayText(t(text)),
    leave: onClose,
    leaveGone: onClose,
    getFailure,
  })
  const change = useSaveEntry(useFoodDiversificationEdit, tell("SUCCESS"))
  const deletion = useSaveEntry(useFoodDiversificationDelete, tell("DELETE"))
  const [isAsking, setIsAsking] = useState(false)
  // Called from the form directly or from the question. The question is closed before the deletion
  // starts, so it isn't left open over a failure alert; without a question the first line changes
  // nothing.
  const remove = () => {
    setIsAsking(false)
    void deletion.save(measure.id)
  }
  return (
    <>
      <TastingForm
        foodName={food.name}
        measure={measure}
        isSaving={change.isSaving || deletion.isSaving}
        onSave={values => void change.save({ ...measure, ...values, before: measure })}
        onDelete={measure.allergicReaction ? () => setIsAsking(true) : remove}
      />
      <AlertModal
        isVisible={isAsking}
        onClose={() => setIsAsking(false)}
        title={t("DELETE_REACTION.TITLE")}
        description={t("DELETE_REACTION.DESCRIPTION")}
        inlineActions={false}
        primaryAction={{ label: t("DELETE_REACTION.CTA"), onPress: remove }}
        secondaryAction={{
          label: t("DELETE_REACTION.KEEP"),
          onPress: () => setIsAsking(false),
        }}
      />
      {change.failureAlert}
      {deletion.failureAlert}
    </>
  )
}

interface EditFoodBottomSheetProps {
  /** The sheet is open while this is set. */
  tasting?: Tasting
  onClose: () => void
}

/** Changes or deletes a tasting. */
export const EditFoodBottomSheet = ({ tasting, onClose }: EditFoodBottomSheetProps) => {
  // The screen's popup, as the sheet's own would close with it.
  const displayText = usePopup()
  // The key gives another tasting a new form, so no input or open question carries over from the
  // one before. With no tasting the content is unmounted.
  return (
    <BottomSheet isVisible={!!tasting} onClose={onClose} backgroundColor="secondary">
      {tasting && (
        <EditedTasting
          key={tasting.id}
          tasting={tasting}
          onClose={onClose}
          displayText={displayText}
        />
      )}
    </BottomSheet>
  )
}
