import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { Button } from "@/design/Button"
import { getBirthInformation } from "@/domain/dates"
import { useAppDispatch } from "@/store/hooks"
import { SavingCommentSliceCreators, useSavingComment } from "@/store/savingComment"
import { EntryDatePicker } from "@/trackers/EntryDatePicker"
import { EntryFooter } from "@/trackers/EntryScreen"
import { NoteField } from "@/trackers/NoteField"
import { useFutureDateCheck } from "@/trackers/useFutureDateCheck"
import { useSaveAndLeave } from "@/trackers/useSaveAndLeave"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BottleFields } from "./BottleFields"
import { DEFAULT_QUANTITY_MILLILITERS, getQuantityError, type QuantityError } from "./bottle"
import { ErrorBabyBottleQuantityModal, SaveErrorAlert } from "./feedAlerts"

export const AddBabyBottleTab = ({
  child,
  lastMeasure,
  date: presetDate,
  onSubmit,
  onSkip,
}: AddMealTabProps) => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const [volume, setVolume] = useState(
    String(lastMeasure?.bottleMilliliter ?? DEFAULT_QUANTITY_MILLILITERS),
  )
  const [motherMilk, setMotherMilk] = useState(!!lastMeasure?.motherMilk)
  const [date, setDate] = useState(() => new Date(presetDate ?? Date.now()))
  const note = useSavingComment("babyBottle")
  const [quantityError, setQuantityError] = useState<QuantityError>()

  const createFeed = useCreateFeed()
  const create = useSaveAndLeave(createFeed, {
    onSaved: () => {
      void logAddChildFeedMeasure({
        type: "BOTTLE",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: "manual",
      })
      dispatch(SavingCommentSliceCreators.resetComment({ type: "babyBottle" }))
    },
    leave: onSubmit,
  })
  const save = () => {
    const error = getQuantityError(Number(volume))
    if (error) return setQuantityError(error)
    void create({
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
      <EntryFooter>
        <Button
          size="lg"
          label={t("JOURNALING.FEED.MEAL.BABY_BOTTLE.CTA")}
          isLoading={createFeed.isPending}
          onPress={() => checkDate(date)}
        />
        {onSkip && <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onSkip} />}
      </EntryFooter>

      <ErrorBabyBottleQuantityModal
        reason={quantityError}
        onClose={() => setQuantityError(undefined)}
      />
      {futureDateAlert}
      <SaveErrorAlert isVisible={createFeed.isError} onClose={createFeed.reset} />
    </>
  )
}
