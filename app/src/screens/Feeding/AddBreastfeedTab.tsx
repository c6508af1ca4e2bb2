import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { getBirthInformation } from "@/domain/dates"
import { useSavingComment } from "@/store/slices/savingComment"
import { ChronoConflictAlert } from "@/trackers/chronometers/ChronoConflictAlert"
import { AddButtons } from "@/trackers/entry/AddButtons"
import { EntryDatePicker } from "@/trackers/entry/EntryDatePicker"
import { ManualInputModal } from "@/trackers/entry/ManualInputModal"
import { NoteField } from "@/trackers/entry/NoteField"
import { useFutureDateCheck } from "@/trackers/entry/useFutureDateCheck"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BreastFeedDurationPicker } from "./BreastFeedDurationPicker"
import { BreastfeedTimers } from "./BreastfeedTimers"
import { ErrorBreastfeedTooLongModal } from "./feedAlerts"
import { getTotal, MAX_BREASTFEED_SECONDS, useBreastfeedDurations } from "./useBreastfeedDurations"
import { useSaveFeed } from "./useSaveFeed"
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
  const feed = useBreastfeedDurations(child.id, presetDate !== undefined)
  // Until the parent says otherwise the feed begins with the first press on play, not with the tab.
  const [chosenDate, setChosenDate] = useState(() => presetDate && new Date(presetDate))
  const date = chosenDate || new Date(feed.firstStartDate)
  const note = useSavingComment("breastfeeding")
  const [dialog, setDialog] = useState<Dialog>()
  const closeDialog = () => setDialog(undefined)
  useSendBreastfeedNotification()

  const createFeed = useCreateFeed()
  const { saveFeed, failureAlert } = useSaveFeed(createFeed, {
    onSaved: () => {
      void logAddChildFeedMeasure({
        type: "BREAST",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: feed.input,
      })
      feed.resetTimer()
      note.reset()
    },
    leave: onSubmit,
  })
  const save = () => {
    if (!feed.canSave) return
    if (getTotal(feed.durations) > MAX_BREASTFEED_SECONDS) return setDialog("tooLong")
    void saveFeed({
      childId: child.id,
      type: "BREAST",
      date: date.toISOString(),
      leftBreastDurationSecond: feed.durations.left,
      rightBreastDurationSecond: feed.durations.right,
      comment: note.content,
    })
  }
  const { checkDate, futureDateAlert } = useFutureDateCheck(save)
  // Time that is added while a feed is being saved would go with it.
  const canPlay = feed.canPlay && !disablePlay && !createFeed.isPending

  return (
    <>
      <BreastfeedTimers
        durations={feed.durations}
        isRunning={feed.isRunning}
        onPlayPause={canPlay ? feed.playOrPause : undefined}
        onReset={feed.resetSide}
        onEnterManually={() => setDialog(feed.erasesTimer ? "eraseTimer" : "durations")}
      />
      <EntryDatePicker child={child} isNew value={date} onChange={setChosenDate} />
      <NoteField
        placeholder={t("JOURNALING.FEED.NOTES.PLACEHOLDER.BREASTFEED")}
        value={note.content ?? ""}
        onChangeText={note.onSave}
      />
      <AddButtons
        saveLabel={t("JOURNALING.FEED.MEAL.BREASTFEED.CTA")}
        canSave={feed.canSave}
        isSaving={createFeed.isPending}
        onSave={() => checkDate(date)}
        onSkip={onSkip}
      />

      <ManualInputModal
        texts="JOURNALING.FEED"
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
      {failureAlert}
      <ChronoConflictAlert
        type="breastfeed"
        childId={child.id}
        isVisible={feed.conflict.isChronoAlertVisible}
        onClose={() => feed.conflict.setIsChronoAlertVisible(false)}
      />
    </>
  )
}
