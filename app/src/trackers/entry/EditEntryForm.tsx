import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { Edited } from "@/api/records/changes"
import type { RecordId } from "@/api/records/datedPages"
import { Button } from "@/design/Button"
import { AlertModal } from "@/design/overlays/AlertModal"
import { goBack } from "@/navigation/navigate"

import { EntryForm, type EntryFormProps } from "./EntryForm"
import { type Saving, useSaveEntry, type WriteHook } from "./useSaveEntry"

interface EditEntryFormProps<Entry extends object> extends EntryFormProps {
  /** The stored entry; one whose fields hold its times has no date. */
  entry: { id: RecordId; date?: number | string; comment?: string | null }
  /** Adds the tracker's own fields to the date and the note. */
  getEntry: (common: { date: string; comment: string }) => Entry
  saving: Saving<Edited<Entry>>
  useDelete: WriteHook<RecordId>
  deleteLabel: string
  deleteButtonId?: string
  /** The key below which TITLE, DESCRIPTION, CTA1 and CTA2 stand, if a question is asked first. */
  deleteQuestion?: string
}

/** Changes or deletes a stored entry, inside an `EntryScreen`; one excludes the other. */
export const EditEntryForm = <const Entry extends object>({
  entry,
  getEntry,
  saving,
  useDelete,
  deleteLabel,
  deleteButtonId,
  deleteQuestion,
  canSave = true,
  ...form
}: EditEntryFormProps<Entry>) => {
  const { t } = useTranslation()
  const [date, setDate] = useState(() => new Date(entry.date ?? 0))
  const [note, setNote] = useState(entry.comment ?? "")
  const [isAsking, setIsAsking] = useState(false)

  const edited = getEntry({ date: date.toISOString(), comment: note })
  const [before] = useState(edited)
  const deletion = useSaveEntry(useDelete, { leave: goBack })
  const remove = () => {
    setIsAsking(false)
    void deletion.save(entry.id)
  }
  return (
    <>
      <EntryForm
        {...form}
        canSave={canSave && !deletion.isSaving && JSON.stringify(edited) !== JSON.stringify(before)}
        date={date}
        onDateChange={setDate}
        note={note}
        onNoteChange={setNote}
        isSaving={saving.isSaving}
        onSave={() => void saving.save({ ...edited, before })}
        deleteButton={
          <Button
            size="lg"
            variant="ghost"
            // Keeps it away from the save button when the page is scrolled to its end.
            marginBottom={48}
            label={deleteLabel}
            testID={deleteButtonId}
            disabled={saving.isSaving}
            isLoading={deletion.isSaving}
            onPress={deleteQuestion ? () => setIsAsking(true) : remove}
          />
        }
      />
      {deleteQuestion && (
        <AlertModal
          isVisible={isAsking}
          onClose={() => setIsAsking(false)}
          title={t(`${deleteQuestion}.TITLE`)}
          description={t(`${deleteQuestion}.DESCRIPTION`)}
          primaryAction={{ label: t(`${deleteQuestion}.CTA1`), onPress: remove }}
          secondaryAction={{
            label: t(`${deleteQuestion}.CTA2`),
            onPress: () => setIsAsking(false),
          }}
        />
      )}
      {saving.failureAlert}
    </>
  )
}
