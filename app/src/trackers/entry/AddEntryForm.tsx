import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"

import { EntryForm, type EntryFormProps } from "./EntryForm"
import type { Saving } from "./useSaveEntry"

/** A note that is kept when the screen closes: see `useSavingComment`. */
interface NoteDraft {
  content: string | null
  onSave: (content: string) => void
  reset: () => void
}

interface AddEntryFormProps<Entry> extends EntryFormProps {
  /** The initial date of the entry: now when absent. */
  date?: number | string
  /** Without it the note is lost when the screen closes. */
  note?: NoteDraft
  /** Adds the tracker's own fields to those that every entry has. */
  getEntry: (common: { childId: number; date: string; comment: string | null }) => Entry
  saving: Saving<Entry>
  /** Only set in the onboarding. */
  onSkip?: () => void
}

const useNote = (): NoteDraft => {
  const [content, onSave] = useState("")
  return { content, onSave, reset: () => onSave("") }
}

/** The form for a new entry. Use it inside an `EntryScreen`. */
export const AddEntryForm = <const Entry,>({
  date: proposedDate,
  note: draft,
  getEntry,
  saving,
  onSkip,
  ...form
}: AddEntryFormProps<Entry>) => {
  const { t } = useTranslation()
  const [openedAt] = useState(Date.now)
  const [chosenDate, setChosenDate] = useState<Date>()
  const date = chosenDate ?? new Date(proposedDate ?? openedAt)
  const ownNote = useNote()
  const note = draft ?? ownNote
  const save = () => {
    const common = { childId: form.child.id, date: date.toISOString(), comment: note.content }
    void saving.save(getEntry(common), note.reset)
  }
  return (
    <>
      <EntryForm
        {...form}
        isNew
        date={date}
        onDateChange={setChosenDate}
        note={note.content ?? ""}
        onNoteChange={note.onSave}
        isSaving={saving.isSaving}
        onSave={save}
        skipButton={
          onSkip && <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onSkip} />
        }
      />
      {saving.failureAlert}
    </>
  )
}
