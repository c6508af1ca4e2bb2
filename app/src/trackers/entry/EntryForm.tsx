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
 * Saves the form around the caller: as a press on its button does, or without the question about a
 * date in the future, for the return key of a keyboard.
 */
export const useEntryForm = () => useContext(Saving)

/** What a tracker says of its form, whether it adds or edits. */
export interface EntryFormProps {
  child: Kid
  /** The tracker's own fields. */
  children: ReactNode
  /**
   * The end of the entry, when the fields hold its times themselves: it takes the place of the date
   * in question, and no date is asked for.
   */
  end?: Date
  /** The example in the empty note. */
  notePlaceholder: string
  saveLabel: string
  saveButtonId?: string
  canSave?: boolean
  /** Asked before the entry is sent; it tells the user what is wrong. */
  isPlausible?: () => boolean
  /** How far ahead an entry can lie: 12 when absent. */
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
