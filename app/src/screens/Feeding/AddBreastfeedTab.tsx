/*
 * Records a breastfeed, either with a timer for each side or with durations entered by hand.
 * useBreastfeedDurations owns the times and supplies them to the timers, the picker and the entry
 * to be saved. This component decides which dialog is open and when the timer may run.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildFeedMeasure } from "@/analytics/trackerEvents"
import { useCreateFeed } from "@/api/childFeeding"
import { getBirthInformation } from "@/domain/dates"
import { useSavingComment } from "@/store/slices/savingComment"
import { ChronoConflictAlert } from "@/trackers/chronometers/ChronoConflictAlert"
import { AddEntryForm } from "@/trackers/entry/AddEntryForm"
import { ManualInputModal } from "@/trackers/entry/ManualInputModal"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import type { AddMealTabProps } from "./AddMealScreenUI"
import { BreastFeedDurationPicker } from "./BreastFeedDurationPicker"
import { BreastfeedTimers } from "./BreastfeedTimers"
import { ErrorBreastfeedTooLongModal, getFeedFailure } from "./feedAlerts"
import { isTooLong, useBreastfeedDurations } from "./useBreastfeedDurations"
import { useSendBreastfeedNotification } from "./useSendBreastfeedNotification"

/**
 * One value for three dialogs, so no two of them can be open together. The conflict alert isn't
 * among them, as its visibility is kept in the feed's own state.
 */
type Dialog = "eraseTimer" | "durations" | "tooLong"

export const AddBreastfeedTab = ({ child, date, onSubmit, onSkip }: AddMealTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
  // The second argument tells whether the feed was given a date from outside.
  const feed = useBreastfeedDurations(child.id, date !== undefined)
  const [dialog, setDialog] = useState<Dialog>()
  const closeDialog = () => setDialog(undefined)
  useSendBreastfeedNotification()

  const saving = useSaveEntry(useCreateFeed, {
    getFailure: getFeedFailure,
    // The durations are cleared here and not on the press of the button, so they remain on screen
    // while the request is under way.
    onSaved: () => {
      void logAddChildFeedMeasure({
        type: "BREAST",
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
        input: feed.input,
      })
      feed.startAfresh()
    },
    leave: onSubmit,
  })
  // Disabled while saving, as added time would be lost.
  const canPlay = feed.canPlay && !onSkip && !saving.isSaving

  // The check in isPlausible also opens the dialog that explains a refusal. Without a handler for
  // play, as in onboarding or during saving, the timers can't be started. Entering by hand goes
  // straight to the picker unless that would erase a timer, in which case the user is asked first.
  return (
    <AddEntryForm
      child={child}
      // By default the feed starts with the first press on play, not when the tab is opened.
      date={date ?? feed.firstStartDate}
      note={useSavingComment("breastfeeding", child.id)}
      notePlaceholder={t("NOTES.PLACEHOLDER.BREASTFEED")}
      saveLabel={t("MEAL.BREASTFEED.CTA")}
      canSave={feed.canSave}
      isPlausible={() => {
        if (isTooLong(feed.durations)) setDialog("tooLong")
        return !isTooLong(feed.durations)
      }}
      getEntry={common => ({
        ...common,
        type: "BREAST",
        leftBreastDurationSecond: feed.durations.left,
        rightBreastDurationSecond: feed.durations.right,
      })}
      saving={saving}
      onSkip={onSkip}
    >
      <BreastfeedTimers
        durations={feed.durations}
        isRunning={feed.isRunning}
        onPlayPause={canPlay ? feed.playOrPause : undefined}
        onReset={feed.resetSide}
        onEnterManually={() => setDialog(feed.erasesTimer ? "eraseTimer" : "durations")}
      />
      <ManualInputModal
        texts="JOURNALING.FEED"
        isVisible={dialog === "eraseTimer"}
        onPress={() => {
          // The timer is reset only once the user agrees, and the picker then takes the place of
          // the question. Cancelling leaves the measured time as it is.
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
      <ChronoConflictAlert
        type="breastfeed"
        childId={child.id}
        isVisible={feed.conflict.isChronoAlertVisible}
        onClose={() => feed.conflict.setIsChronoAlertVisible(false)}
      />
    </AddEntryForm>
  )
}
