import { createContext, type ReactNode, useContext } from "react"

import { Button } from "@/design/Button"
import type { Kid } from "@/domain/user"

import { EntryDatePicker } from "./EntryDatePicker"
import { EntryFooter } from "./EntryScreen"
import { NoteField } from "./NoteField"
import { useFutureDateCheck } from "./useFutureDateCheck"

const nothing = () => {}
const Saving = createContext({ pressSave: nothing, saveAtOnce: nothing })

/**
 * Saves the surrounding form: `pressSave` does what its button does, `saveAtOnce` doesn't ask about
 * a date in the future, for a keyboard's return key.
 */
export const useEntryForm = () => useContext(Saving)

/** The tracker's part of a form that adds or edits an entry. */
export interface EntryFormProps {
  child: Kid
  /** The tracker's own fields. */
  children: ReactNode
  /** The end of the entry, for forms whose own fields hold its times. No date is asked for then. */
  end?: Date
  /** The example in the empty note. */
  notePlaceholder: string
  saveLabel: string
  saveButtonId?: string
  canSave?: boolean
  /** Called before the entry is sent. Returns false, after telling the user why, to stop it. */
  isPlausible?: () => boolean
  /** How many hours ahead an entry can lie: 12 when absent. */
  hoursAhead?: number
}

interface FilledFormProps extends EntryFormProps {
  isNew?: boolean
  date: Date
  onDateChange: (date: Date) => void
  note: string
  onNoteChange: (note: string) => void
  isSaving: boolean
  onSave: () => void
  /** Below the note. */
  deleteButton?: ReactNode
  /** Below the button that saves. */
  skipButton?: ReactNode
}

/** The fields of an entry, and the button that saves it. */
export const EntryForm = ({
  child,
  children,
  end,
  notePlaceholder,
  saveLabel,
  saveButtonId,
  canSave = true,
  isPlausible = () => true,
  hoursAhead,
  isNew,
  date,
  onDateChange,
  note,
  onNoteChange,
  isSaving,
  onSave,
  deleteButton,
  skipButton,
}: FilledFormProps) => {
  const saveAtOnce = () => {
    if (canSave && !isSaving && isPlausible()) onSave()
  }
  const { checkDate, futureDateAlert } = useFutureDateCheck(saveAtOnce, hoursAhead)
  const pressSave = () => checkDate(end ?? date)
  return (
    <Saving value={{ pressSave, saveAtOnce }}>
      {children}
      {!end && <EntryDatePicker child={child} isNew={isNew} value={date} onChange={onDateChange} />}
      <NoteField placeholder={notePlaceholder} value={note} onChangeText={onNoteChange} />
      {deleteButton}
      <EntryFooter>
        <Button
          size="lg"
          alignSelf="stretch"
          label={saveLabel}
          testID={saveButtonId}
          disabled={!canSave}
          isLoading={isSaving}
          onPress={pressSave}
        />
        {skipButton}
      </EntryFooter>
      {futureDateAlert}
    </Saving>
  )
}
