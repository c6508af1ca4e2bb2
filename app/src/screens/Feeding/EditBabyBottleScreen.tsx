/*
 * Builds the screen on which a saved bottle is changed or deleted. `useBottle` starts from the
 * saved measure and gives the props of the fields, the values to store and the check that the form
 * runs. The form adds the parts common to entries, and `useSaveEntry` ties the edit request to its
 * failure texts and to going back.
 */
import { useTranslation } from "react-i18next"

import { useDeleteFeed, useEditFeed } from "@/api/childFeeding"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createEditScreen } from "@/trackers/entry/createEditScreen"
import { EditEntryForm } from "@/trackers/entry/EditEntryForm"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { BottleFields } from "./BottleFields"
import { getFeedFailure } from "./feedAlerts"
import { FEED_TOOL } from "./register"
import { useBottle } from "./useBottle"

export default createEditScreen(
  JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN,
  FEED_TOOL,
  ({ child, measure }) => {
    const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED" })
    // `values` is spread last in `getEntry`, so it wins over the common fields and the saved
    // measure, whose other properties, such as the id, are kept.
    const { fields, values, isPlausible, quantityAlert } = useBottle(measure)
    const saving = useSaveEntry(useEditFeed, { getFailure: getFeedFailure, leave: goBack })
    return (
      <EntryScreen title={t("EDIT.BABY_BOTTLE.NAVBAR")}>
        <EditEntryForm
          child={child}
          entry={measure}
          notePlaceholder={t("NOTES.PLACEHOLDER.BABY_BOTTLE")}
          saveLabel={t("MEAL.BABY_BOTTLE.CTA")}
          isPlausible={isPlausible}
          getEntry={common => ({ ...measure, ...common, ...values })}
          saving={saving}
          deleteLabel={t("EDIT.BABY_BOTTLE.DELETE")}
          useDelete={useDeleteFeed}
        >
          <BottleFields {...fields} />
          {quantityAlert}
        </EditEntryForm>
      </EntryScreen>
    )
  },
)
