import { useState } from "react"
import { useTranslation } from "react-i18next"

import { type Bottle, useDeleteFeed, useEditFeed } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"
import { EditButtons } from "@/trackers/entry/EditButtons"
import { EntryDatePicker } from "@/trackers/entry/EntryDatePicker"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { NoteField } from "@/trackers/entry/NoteField"

import { useScreenChild } from "../shared/useScreenChild"
import { BottleFields } from "./BottleFields"
import { getQuantityError, type QuantityError } from "./bottle"
import { ErrorBabyBottleQuantityModal } from "./feedAlerts"
import { useSaveFeed } from "./useSaveFeed"

const EditBabyBottle = ({ measure, child }: { measure: Bottle; child: Kid }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
  const [volume, setVolume] = useState(String(measure.bottleMilliliter))
  const [motherMilk, setMotherMilk] = useState(measure.motherMilk)
  const [pickedDate, setPickedDate] = useState<Date>()
  const [comment, setComment] = useState(measure.comment ?? "")
  const [quantityError, setQuantityError] = useState<QuantityError>()

  const date = pickedDate ?? new Date(measure.date)
  const hasChanged =
    !!pickedDate ||
    Number(volume) !== measure.bottleMilliliter ||
    motherMilk !== measure.motherMilk ||
    comment !== (measure.comment ?? "")

  const editFeed = useEditFeed()
  const { saveFeed, failureAlert } = useSaveFeed(editFeed, { leave: goBack })
  const save = () => {
    if (!hasChanged) return
    const error = getQuantityError(Number(volume))
    if (error) return setQuantityError(error)
    const bottleMilliliter = Math.round(Number(volume))
    void saveFeed({ ...measure, date: date.toISOString(), motherMilk, bottleMilliliter, comment })
  }

  return (
    <EntryScreen title={t("EDIT.BABY_BOTTLE.NAVBAR")}>
      <BottleFields
        volume={volume}
        onVolumeChange={setVolume}
        onSubmit={save}
        isBreastMilk={motherMilk}
        onMilkChange={setMotherMilk}
      />
      <EntryDatePicker child={child} value={date} onChange={setPickedDate} />
      <NoteField
        placeholder={t("NOTES.PLACEHOLDER.BABY_BOTTLE")}
        value={comment}
        onChangeText={setComment}
      />
      <EditButtons
        saveLabel={t("MEAL.BABY_BOTTLE.CTA")}
        canSave={hasChanged}
        isSaving={editFeed.isPending}
        onSave={save}
        deleteLabel={t("EDIT.BABY_BOTTLE.DELETE")}
        entryId={measure.id}
        deletion={useDeleteFeed()}
      />
      <ErrorBabyBottleQuantityModal
        reason={quantityError}
        onClose={() => setQuantityError(undefined)}
      />
      {failureAlert}
    </EntryScreen>
  )
}

const EditBabyBottleScreen = () => {
  const { measure } = useScreenParams<{ measure: Bottle }>()
  const { child } = useScreenChild(measure?.childId)
  return measure && child ? <EditBabyBottle measure={measure} child={child} /> : null
}

export default EditBabyBottleScreen
