import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { Button } from "@/design/Button"
import { getBirthInformation } from "@/domain/dates"
import { useAppDispatch } from "@/store/hooks"
import { SavingCommentSliceCreators, useSavingComment } from "@/store/savingComment"
import { ChronoConflictAlert } from "@/trackers/ChronoConflictAlert"
import { EntryDatePicker } from "@/trackers/EntryDatePicker"
import { EntryFooter } from "@/trackers/EntryScreen"
import { NoteField } from "@/trackers/NoteField"
import { useFutureDateCheck } from "@/trackers/useFutureDateCheck"
import { useSaveAndLeave } from "@/trackers/useSaveAndLeave"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BreastFeedDurationPicker } from "./BreastFeedDurationPicker"
import { BreastfeedTimers } from "./BreastfeedTimers"
import { ErrorBreastfeedTooLongModal, ManualInputModal, SaveErrorAlert } from "./feedAlerts"
import { getTotal, MAX_BREASTFEED_SECONDS, useBreastfeedDurations } from "./useBreastfeedDurations"
import { useSendBreastfeedNotification } from "./useSendBreastfeedNotification"

type Dialog = "eraseTimer" | "durations" | "tooLong"

export const AddBreastfeedTab = ({
  child,
  date: presetDate,
  onSubmit,
  onSkip,
  disablePlay,
}: AddMealTabProps) => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const feed = useBreastfeedDurations(child.id, presetDate !== undefined)
  const [date, setDate] = useState(() => new Date(presetDate ?? feed.firstStartDate))
  const note = useSavingComment("breastfeeding")
  const [dialog, setDialog] = useState<Dialog>()
  const closeDialog = () => setDialog(undefined)
  useSendBreastfeedNotification()

  const createFeed = useCreateFeed()
  const create = useSaveAndLeave(createFeed, {
    onSaved: () => {
      void logAddChildFeedMeasure({
        type: "BREAST",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: feed.input,
      })
      feed.resetTimer()
      dispatch(SavingCommentSliceCreators.resetComment({ type: "breastfeeding" }))
    },
    leave: onSubmit,
  })
  const save = () => {
    if (!feed.canSave) return
    if (getTotal(feed.durations) > MAX_BREASTFEED_SECONDS) return setDialog("tooLong")
    void create({
      childId: child.id,
      type: "BREAST",
      date: date.toISOString(),
      leftBreastDurationSecond: feed.durations.left,
      rightBreastDurationSecond: feed.durations.right,
      comment: note.content,
    })
  }
  const { checkDate, futureDateAlert } = useFutureDateCheck(save)

  return (
    <>
      <BreastfeedTimers
        durations={feed.durations}
        isRunning={feed.isRunning}
        onPlayPause={feed.canPlay && !disablePlay ? feed.playOrPause : undefined}
        onReset={feed.resetSide}
        onEnterManually={() => setDialog(feed.erasesTimer ? "eraseTimer" : "durations")}
      />
      <EntryDatePicker child={child} isNew value={date} onChange={setDate} />
      <NoteField
        placeholder={t("JOURNALING.FEED.NOTES.PLACEHOLDER.BREASTFEED")}
        value={note.content ?? ""}
        onChangeText={note.onSave}
      />
      <EntryFooter>
        <Button
          size="lg"
          label={t("JOURNALING.FEED.MEAL.BREASTFEED.CTA")}
          disabled={!feed.canSave}
          isLoading={createFeed.isPending}
          onPress={() => checkDate(date)}
        />
        {onSkip && <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onSkip} />}
      </EntryFooter>

      <ManualInputModal
        isVisible={dialog === "eraseTimer"}
        onPress={() => {
          feed.resetTimer()
          setDialog("durations")
        }}
        onCancelPress={closeDialog}
      />
      <BreastFeedDurationPicker
        isVisible={dialog === "durations"}
        currentValues={feed.manual}
        onChange={feed.enterManually}
        onClose={closeDialog}
      />
      <ErrorBreastfeedTooLongModal isVisible={dialog === "tooLong"} onClose={closeDialog} />
      {futureDateAlert}
      <SaveErrorAlert isVisible={createFeed.isError} onClose={createFeed.reset} />
      <ChronoConflictAlert
        type="breastfeed"
        childId={child.id}
        isVisible={feed.conflict.isChronoAlertVisible}
        onClose={() => feed.conflict.setIsChronoAlertVisible(false)}
      />
    </>
  )
}
