import { useState } from "react"
import { useTranslation } from "react-i18next"

import { type Breastfeed, useDeleteFeed, useEditFeed } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"
import { EditButtons } from "@/trackers/entry/EditButtons"
import { EntryDatePicker } from "@/trackers/entry/EntryDatePicker"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { NoteField } from "@/trackers/entry/NoteField"

import { useScreenChild } from "../shared/useScreenChild"
import { BreastFeedDurationPicker } from "./BreastFeedDurationPicker"
import { BreastfeedTimers } from "./BreastfeedTimers"
import { ErrorBreastfeedTooLongModal } from "./feedAlerts"
import { getTotal, MAX_BREASTFEED_SECONDS } from "./useBreastfeedDurations"
import { useSaveFeed } from "./useSaveFeed"

const EditBreastfeed = ({ measure, child }: { measure: Breastfeed; child: Kid }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
  const stored = {
    left: measure.leftBreastDurationSecond,
    right: measure.rightBreastDurationSecond,
  }
  const [durations, setDurations] = useState(stored)
  const [pickedDate, setPickedDate] = useState<Date>()
  const [comment, setComment] = useState(measure.comment ?? "")
  const [dialog, setDialog] = useState<"durations" | "tooLong">()
  const closeDialog = () => setDialog(undefined)

  const date = pickedDate ?? new Date(measure.date)
  const hasChanged =
    !!pickedDate ||
    durations.left !== stored.left ||
    durations.right !== stored.right ||
    comment !== (measure.comment ?? "")

  const editFeed = useEditFeed()
  const { saveFeed, failureAlert } = useSaveFeed(editFeed, { leave: goBack })
  const save = () => {
    if (getTotal(durations) > MAX_BREASTFEED_SECONDS) return setDialog("tooLong")
    void saveFeed({
      ...measure,
      date: date.toISOString(),
      leftBreastDurationSecond: durations.left,
      rightBreastDurationSecond: durations.right,
      comment,
    })
  }

  return (
    <EntryScreen title={t("EDIT.BREASTFEED.NAVBAR")}>
      <BreastfeedTimers
        durations={durations}
        onReset={side => setDurations({ ...durations, [side]: 0 })}
        onEnterManually={() => setDialog("durations")}
      />
      <EntryDatePicker child={child} value={date} onChange={setPickedDate} />
      <NoteField
        placeholder={t("NOTES.PLACEHOLDER.BREASTFEED")}
        value={comment}
        onChangeText={setComment}
      />
      <EditButtons
        saveLabel={t("MEAL.BREASTFEED.CTA")}
        canSave={hasChanged && getTotal(durations) > 0}
        isSaving={editFeed.isPending}
        onSave={save}
        deleteLabel={t("EDIT.BREASTFEED.DELETE")}
        entryId={measure.id}
        deletion={useDeleteFeed()}
      />
      <BreastFeedDurationPicker
        isVisible={dialog === "durations"}
        currentValues={durations}
        onChange={setDurations}
        onClose={closeDialog}
      />
      <ErrorBreastfeedTooLongModal isVisible={dialog === "tooLong"} onClose={closeDialog} />
      {failureAlert}
    </EntryScreen>
  )
}

const EditBreastfeedScreen = () => {
  const { measure } = useScreenParams<{ measure: Breastfeed }>()
  const { child } = useScreenChild(measure?.childId)
  return measure && child ? <EditBreastfeed measure={measure} child={child} /> : null
}

export default EditBreastfeedScreen
