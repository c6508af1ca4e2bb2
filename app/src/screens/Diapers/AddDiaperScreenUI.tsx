/*
 * Collects a new diaper's content next to the fields that AddEntryForm handles, and saves them as
 * one entry. It serves both as a screen and as an onboarding step, where onSkip can be given; the
 * title's icon is then left out.
 */
import { useTranslation } from "react-i18next"

import { logAddDiaper } from "@/analytics/trackerEvents"
import { useCreateDiaperMeasure } from "@/api/diapers"
import { AddEntryForm } from "@/trackers/entry/AddEntryForm"
import type { AddScreenProps } from "@/trackers/entry/createAddScreen"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { DiaperContentPickers, useDiaperContent } from "./DiaperContentPicker"

export const AddDiaperScreenUI = ({
  child,
  date,
  onSubmit,
  onSkip,
}: AddScreenProps & { date?: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.DIAPER" })
  // content is undefined until something is picked; the rest, picked and toggle, is what the
  // pickers take.
  const { content, ...pickers } = useDiaperContent()
  // The event is logged from onSaved and not from the button's press; onSubmit is what leaves the
  // form.
  const saving = useSaveEntry(useCreateDiaperMeasure, {
    onSaved: () => void logAddDiaper(),
    leave: onSubmit,
  })
  // Saving needs a content, so "urine" only fills the type's gap and is not a default that the
  // user gets unasked.
  return (
    <EntryScreen title={t("ADD.NAVBAR", { name: child.firstName })} noIcon={!!onSkip}>
      <AddEntryForm
        child={child}
        date={date}
        notePlaceholder={t("NOTES.PLACEHOLDER")}
        saveLabel={t("ADD.CTA")}
        saveButtonId="addDiaper"
        canSave={!!content}
        getEntry={common => ({ ...common, content: content ?? "urine" })}
        saving={saving}
        onSkip={onSkip}
      >
        <DiaperContentPickers {...pickers} />
      </AddEntryForm>
    </EntryScreen>
  )
}
