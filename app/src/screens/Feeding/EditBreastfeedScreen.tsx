/*
 * Builds the screen on which a saved breastfeed is changed or deleted. The two durations are
 * copied into local state, which the timers show and the reset buttons and the picker change. On
 * saving, they are checked and then merged into the entry under their stored names.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useDeleteFeed, useEditFeed } from "@/api/childFeeding"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createEditScreen } from "@/trackers/entry/createEditScreen"
import { EditEntryForm } from "@/trackers/entry/EditEntryForm"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { BreastFeedDurationPicker } from "./BreastFeedDurationPicker"
import { BreastfeedTimers } from "./BreastfeedTimers"
import { ErrorBreastfeedTooLongModal, getFeedFailure } from "./feedAlerts"
import { FEED_TOOL } from "./register"
import { getTotal, isTooLong } from "./useBreastfeedDurations"

export default createEditScreen(
  JOURNALING_STACK.EDIT_BREASTFEED_SCREEN,
  FEED_TOOL,
  ({ child, measure }) => {
    const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
    // In seconds. `useState` reads the measure on the first render only, so later changes to it
    // don't overwrite what the user has set. Resetting the left side of 600 and 300 leaves 0 and
    // 300, which can still be saved; with both at 0, `canSave` is false.
    const [durations, setDurations] = useState({
      left: measure.leftBreastDurationSecond,
      right: measure.rightBreastDurationSecond,
    })
    // One state for both dialogs, so that they can't be open together; undefined means that
    // neither is.
    const [dialog, setDialog] = useState<"durations" | "tooLong">()
    const closeDialog = () => setDialog(undefined)
    const saving = useSaveEntry(useEditFeed, { getFailure: getFeedFailure, leave: goBack })
    return (
      <EntryScreen title={t("EDIT.BREASTFEED.NAVBAR")}>
        <EditEntryForm
          child={child}
          entry={measure}
          notePlaceholder={t("NOTES.PLACEHOLDER.BREASTFEED")}
          saveLabel={t("MEAL.BREASTFEED.CTA")}
          canSave={getTotal(durations) > 0}
          isPlausible={() => {
            // The check also opens the alert, so a refused save tells the user why.
            if (isTooLong(durations)) setDialog("tooLong")
            return !isTooLong(durations)
          }}
          getEntry={common => ({
            ...measure,
            ...common,
            leftBreastDurationSecond: durations.left,
            rightBreastDurationSecond: durations.right,
          })}
          saving={saving}
          deleteLabel={t("EDIT.BREASTFEED.DELETE")}
          useDelete={useDeleteFeed}
        >
          <BreastfeedTimers
            durations={durations}
            onReset={side => setDurations({ ...durations, [side]: 0 })}
            onEnterManually={() => setDialog("durations")}
          />
          <BreastFeedDurationPicker
            isVisible={dialog === "durations"}
            currentValues={durations}
            onChange={setDurations}
            onClose={closeDialog}
          />
          <ErrorBreastfeedTooLongModal isVisible={dialog === "tooLong"} onClose={closeDialog} />
        </EditEntryForm>
      </EntryScreen>
    )
  },
)
