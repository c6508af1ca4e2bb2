/*
 * Lets the user add a sleep, timed or by hand, with useNewSleep holding the times, the timer and
 * the kind of input. The form checks the entry, saves it through useCreateSleep, then logs it and
 * clears the timer. A single dialog state serves the questions on leaving, on a too long sleep and
 * on replacing timed values, so at most one of them is open. When onSkip is given, the timer can't
 * be started.
 */
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import { logAddChildSleepSession } from "@/analytics/trackerEvents"
import { useCreateSleep } from "@/api/childSleep"
import { getBirthInformation } from "@/domain/dates"
import { goBack } from "@/navigation/navigate"
import { useSavingComment } from "@/store/slices/savingComment"
import { ChronoConflictAlert } from "@/trackers/chronometers/ChronoConflictAlert"
import { AddEntryForm } from "@/trackers/entry/AddEntryForm"
import type { AddScreenProps } from "@/trackers/entry/createAddScreen"
import type { DateTimePickerHandle } from "@/trackers/entry/DateTimePicker"
import { useEntryForm } from "@/trackers/entry/EntryForm"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { ManualInputModal } from "@/trackers/entry/ManualInputModal"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { SleepDateFields } from "./SleepDateFields"
import { SleepTimerCard } from "./SleepTimerCard"
import { ActiveTimerModal, TooLongModal } from "./sleepAlerts"
import { isTooLong, toSleepFields } from "./sleepRules"
import { useNewSleep } from "./useNewSleep"
import { useSendSleepNotification } from "./useSendSleepNotification"

/**
 * The two erase values show the same modal and differ in the picker opened after it.
 */
type Dialog = "leave" | "tooLong" | "eraseForDate" | "eraseForTime"

/**
 * A component of its own so that useEntryForm runs beneath AddEntryForm, where it is rendered, and
 * not in the screen that renders the form.
 */
const LeaveQuestion = ({ isVisible, close }: { isVisible: boolean; close: () => void }) => {
  const { pressSave } = useEntryForm()
  return (
    <ActiveTimerModal
      isVisible={isVisible}
      onSave={() => {
        // Closes first, because saving may open the too-long dialog in the same state; closing
        // afterwards would hide it.
        close()
        pressSave()
      }}
      onClose={() => {
        close()
        goBack()
      }}
    />
  )
}

/** One sleep of a child, timed or entered by hand. */
export const AddSleepScreenUI = ({
  child,
  date,
  onSubmit,
  onSkip,
}: AddScreenProps & { date?: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP" })
  const sleep = useNewSleep(child.id, date)
  const [dialog, setDialog] = useState<Dialog>()
  const closeDialog = () => setDialog(undefined)
  // Lets the erase modal open the end picker from code.
  const endPicker = useRef<DateTimePickerHandle>(null)
  useSendSleepNotification()

  const saving = useSaveEntry(useCreateSleep, {
    onSaved: () => {
      void logAddChildSleepSession({
        input: sleep.input,
        childAgeInMonths: getBirthInformation(child.birthDay).totalMonths,
      })
      // Waits for the save, so a failed one keeps the timed sleep.
      sleep.clearTimer()
    },
    leave: onSubmit,
  })
  // Disabled while saving, as added time would be lost.
  const canPlay = !onSkip && !saving.isSaving
  // Builds the press handler of an end input: with a running timer it opens the question and
  // returns true, otherwise it returns false and asks nothing.
  const askBeforeErasing = (question: Dialog) => () => {
    if (sleep.isRunning) setDialog(question)
    return sleep.isRunning
  }

  return (
    <EntryScreen
      title={t("ADD.NAVBAR", { name: child.firstName })}
      noIcon={!!onSkip}
      onBackPress={() => {
        // Only a timed sleep that could be saved is asked about; unsaved manual times are left
        // without a question.
        if (sleep.input === "timer" && sleep.canSave) setDialog("leave")
        else goBack()
      }}
    >
      <AddEntryForm
        child={child}
        end={new Date(sleep.end)}
        note={useSavingComment("sleep", child.id)}
        notePlaceholder={t("NOTES.PLACEHOLDER")}
        saveLabel={t("ADD.CTA")}
        canSave={sleep.canSave}
        isPlausible={() => {
          if (isTooLong(sleep)) setDialog("tooLong")
          return !isTooLong(sleep)
        }}
        getEntry={({ childId, comment }) => ({ childId, comment, ...toSleepFields(sleep) })}
        saving={saving}
        onSkip={onSkip}
      >
        <SleepTimerCard
          seconds={sleep.seconds}
          isRunning={sleep.timer.isRunning}
          onPlayPause={canPlay ? sleep.playOrPause : undefined}
          onReset={sleep.reset}
        />
        <SleepDateFields
          child={child}
          start={sleep.start}
          end={sleep.end}
          onStartChange={sleep.chooseStart}
          onEndChange={sleep.chooseEnd}
          endField={{
            ref: endPicker,
            onDateInputPress: askBeforeErasing("eraseForDate"),
            onTimeInputPress: askBeforeErasing("eraseForTime"),
          }}
        />
        <ManualInputModal
          texts="JOURNALING.SLEEP"
          isVisible={dialog === "eraseForDate" || dialog === "eraseForTime"}
          onPress={() => {
            sleep.reset()
            closeDialog()
            // closeDialog doesn't change dialog within this handler, which still holds the value
            // of its render, so the choice of picker works after closing.
            if (dialog === "eraseForDate") endPicker.current?.showDatePicker()
            else endPicker.current?.showTimePicker()
          }}
          onCancelPress={closeDialog}
        />
        <LeaveQuestion isVisible={dialog === "leave"} close={closeDialog} />
        <TooLongModal isVisible={dialog === "tooLong"} onClose={closeDialog} />
        <ChronoConflictAlert
          type="sleep"
          childId={child.id}
          isVisible={sleep.conflict.isChronoAlertVisible}
          onClose={() => sleep.conflict.setIsChronoAlertVisible(false)}
        />
      </AddEntryForm>
    </EntryScreen>
  )
}
