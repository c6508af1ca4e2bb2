/*
 * Shows the footer for a stored entry, with a button that saves and one that deletes. Saving is
 * left to the caller through onSave, while the deletion runs here from the mutation passed in.
 * Each button shows its own progress and is disabled by the other's.
 */
import type { UseMutationResult } from "@tanstack/react-query"

import type { RecordId } from "@/api/records/datedPages"
import { Button } from "@/design/Button"
import { goBack } from "@/navigation/navigate"

import { EntryFooter } from "./EntryScreen"
import { useSaveAndLeave } from "./useSaveAndLeave"

interface EditButtonsProps {
  saveLabel: string
  /**
   * Affects only the save button: an entry that can't be saved can still be deleted.
   */
  canSave: boolean
  isSaving: boolean
  onSave: () => void
  deleteLabel: string
  entryId: RecordId
  deletion: Pick<UseMutationResult<unknown, unknown, RecordId>, "mutateAsync" | "isPending">
}

/** Saves or deletes a stored entry; one excludes the other. */
export const EditButtons = ({
  saveLabel,
  canSave,
  isSaving,
  onSave,
  deleteLabel,
  entryId,
  deletion,
}: EditButtonsProps) => {
  // Wraps the mutation with goBack as the way to leave the screen.
  const remove = useSaveAndLeave(deletion, { leave: goBack })
  return (
    <EntryFooter>
      <Button
        size="lg"
        alignSelf="stretch"
        label={saveLabel}
        disabled={!canSave || deletion.isPending}
        isLoading={isSaving}
        onPress={onSave}
      />
      <Button
        size="lg"
        variant="ghost"
        label={deleteLabel}
        disabled={isSaving}
        isLoading={deletion.isPending}
        onPress={() => remove(entryId)}
      />
    </EntryFooter>
  )
}
