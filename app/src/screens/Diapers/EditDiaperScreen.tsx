/*
 * Edits or deletes a stored diaper with the same pickers as the add form. createEditScreen
 * supplies the child and the measure, the pickers start from the measure's content, and saving
 * merges the form's fields into it.
 */
import { useTranslation } from "react-i18next"

import { useDeleteDiaperMeasure, useUpdateDiaperMeasure } from "@/api/diapers"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { createEditScreen } from "@/trackers/entry/createEditScreen"
import { EditEntryForm } from "@/trackers/entry/EditEntryForm"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { DiaperContentPickers, useDiaperContent } from "./DiaperContentPicker"
import { DIAPER_TOOL } from "./register"

export default createEditScreen(
  JOURNALING_STACK.EDIT_DIAPER_SCREEN,
  DIAPER_TOOL,
  ({ child, measure }) => {
    const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.DIAPER" })
    // The measure only sets the first ticks; after that the user's choice stands.
    const { content, ...pickers } = useDiaperContent(measure.content)
    // Saving goes back to where the edit was opened from.
    const saving = useSaveEntry(useUpdateDiaperMeasure, { leave: goBack })
    // In getEntry the order of the spreads matters: the measure comes first, so that what the form
    // does not handle is kept, then the form's fields and the content replace theirs. With both
    // contents unticked canSave is false, and the stored content is only a fallback for the type.
    return (
      <EntryScreen title={t("EDIT.NAVBAR")}>
        <EditEntryForm
          child={child}
          entry={measure}
          notePlaceholder={t("NOTES.PLACEHOLDER")}
          saveLabel={t("EDIT.CTA")}
          saveButtonId="editDiaper"
          canSave={!!content}
          getEntry={common => ({ ...measure, ...common, content: content ?? measure.content })}
          saving={saving}
          deleteLabel={t("EDIT.DELETE")}
          deleteButtonId="deleteDiaper"
          useDelete={useDeleteDiaperMeasure}
        >
          <DiaperContentPickers {...pickers} />
        </EditEntryForm>
      </EntryScreen>
    )
  },
)
