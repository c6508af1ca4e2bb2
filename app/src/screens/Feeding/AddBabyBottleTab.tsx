import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { getBirthInformation } from "@/domain/dates"
import { useSavingComment } from "@/store/slices/savingComment"
import { AddButtons } from "@/trackers/entry/AddButtons"
import { EntryDatePicker } from "@/trackers/entry/EntryDatePicker"
import { NoteField } from "@/trackers/entry/NoteField"
import { useFutureDateCheck } from "@/trackers/entry/useFutureDateCheck"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BottleFields } from "./BottleFields"
import { DEFAULT_QUANTITY_MILLILITERS, getQuantityError, type QuantityError } from "./bottle"
import { ErrorBabyBottleQuantityModal } from "./feedAlerts"
import { useSaveFeed } from "./useSaveFeed"

export const AddBabyBottleTab = ({
  child,
  lastMeasure,
  date: presetDate,
  onSubmit,
  onSkip,
}: AddMealTabProps) => {
  const { t } = useTranslation()
  const [volume, setVolume] = useState(
    String(lastMeasure?.bottleMilliliter ?? DEFAULT_QUANTITY_MILLILITERS),
  )
  const [motherMilk, setMotherMilk] = useState(!!lastMeasure?.motherMilk)
  const [date, setDate] = useState(() => new Date(presetDate ?? Date.now()))
  const note = useSavingComment("babyBottle")
  const [quantityError, setQuantityError] = useState<QuantityError>()

  const createFeed = useCreateFeed()
  const { saveFeed, failureAlert } = useSaveFeed(createFeed, {
    onSaved: () => {
      void logAddChildFeedMeasure({
        type: "BOTTLE",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: "manual",
      })
      note.reset()
    },
    leave: onSubmit,
  })
  const save = () => {
    const error = getQuantityError(Number(volume))
    if (error) return setQuantityError(error)
    void saveFeed({
      childId: child.id,
      type: "BOTTLE",
      motherMilk,
      date: date.toISOString(),
      bottleMilliliter: Math.round(Number(volume)),
      comment: note.content,
    })
  }
  const { checkDate, futureDateAlert } = useFutureDateCheck(save)

  return (
    <>
      <BottleFields
        volume={volume}
        onVolumeChange={setVolume}
        onSubmit={save}
        isBreastMilk={motherMilk}
        onMilkChange={setMotherMilk}
      />
      <EntryDatePicker child={child} isNew value={date} onChange={setDate} />
      <NoteField
        placeholder={t("JOURNALING.FEED.NOTES.PLACEHOLDER.BABY_BOTTLE")}
        value={note.content ?? ""}
        onChangeText={note.onSave}
      />
      <AddButtons
        saveLabel={t("JOURNALING.FEED.MEAL.BABY_BOTTLE.CTA")}
        isSaving={createFeed.isPending}
        onSave={() => checkDate(date)}
        onSkip={onSkip}
      />

      <ErrorBabyBottleQuantityModal
        reason={quantityError}
        onClose={() => setQuantityError(undefined)}
      />
      {futureDateAlert}
      {failureAlert}
    </>
  )
}
