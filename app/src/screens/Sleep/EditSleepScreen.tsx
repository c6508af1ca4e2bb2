/*
 * Edits or deletes a saved sleep. Both times live in one state, which feeds the duration card, the
 * date fields, the save check and the entry. That entry is the old measure with the new times and
 * comment laid over it, so its other fields stay.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useDeleteSleep, useEditSleep } from "@/api/childSleep"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createEditScreen } from "@/trackers/entry/createEditScreen"
import { EditEntryForm } from "@/trackers/entry/EditEntryForm"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"
import { SLEEP_TOOL } from "./register"
import { SleepDateFields } from "./SleepDateFields"
import { SleepTimerCard } from "./SleepTimerCard"
import { TooLongModal } from "./sleepAlerts"
import { isTooLong, toSleepFields } from "./sleepRules"

const HOURS_AHEAD = 24

export default createEditScreen(
  JOURNALING_STACK.EDIT_SLEEP_SCREEN,
  SLEEP_TOOL,
  ({ child, measure }) => {
    const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP" })
    // A sleep without an end starts with both times equal, so it shows zero seconds and can't be
    // saved until the end is later. Moving the start beyond the end pulls the end along: 22:00 to
    // 23:00 with the start set to 23:30 becomes 23:30 to 23:30. An end set before the start is
    // kept, and the card shows zero.
    const [times, setTimes] = useState({ start: measure.start, end: measure.end ?? measure.start })
    const [isAlertVisible, setIsAlertVisible] = useState(false)
    const saving = useSaveEntry(useEditSleep, { leave: goBack })
    return (
      <EntryScreen title={t("EDIT.NAVBAR")}>
        <EditEntryForm
          child={child}
          entry={measure}
          end={new Date(times.end)}
          hoursAhead={HOURS_AHEAD}
          notePlaceholder={t("NOTES.PLACEHOLDER")}
          saveLabel={t("EDIT.CTA")}
          canSave={times.end > times.start}
          isPlausible={() => {
            // Set on each attempt, so a corrected sleep also takes the alert away.
            setIsAlertVisible(isTooLong(times))
            return !isTooLong(times)
          }}
          getEntry={({ comment }) => ({ ...measure, ...toSleepFields(times), comment })}
          saving={saving}
          deleteLabel={t("EDIT.DELETE")}
          deleteQuestion="JOURNALING.SLEEP.MODAL.DELETE"
          useDelete={useDeleteSleep}
        >
          <SleepTimerCard seconds={Math.max(0, Math.floor((times.end - times.start) / 1000))} />
          <SleepDateFields
            {...times}
            child={child}
            onStartChange={start => setTimes({ start, end: Math.max(start, times.end) })}
            onEndChange={end => setTimes({ ...times, end })}
          />
          <TooLongModal isVisible={isAlertVisible} onClose={() => setIsAlertVisible(false)} />
        </EditEntryForm>
      </EntryScreen>
    )
  },
)
