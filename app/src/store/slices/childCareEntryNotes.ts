/*
 * Builds the list of child care notes with the shared createNoteList and gives components one hook
 * to add a single label and one to remove several at once.
 */
import { useCallback } from "react"

import { useAppDispatch } from "../hooks"
import { createNoteList } from "./noteList"

const slice = createNoteList("childCareEntryNotes")

export const childCareEntryNotes = slice.reducer

export const useAddChildCareEntryNote = () => {
  const dispatch = useAppDispatch()
  return useCallback((label: string) => dispatch(slice.actions.add(label)), [dispatch])
}

export const useRemoveChildCareEntryNotes = () => {
  const dispatch = useAppDispatch()
  return useCallback((labels: string[]) => dispatch(slice.actions.remove(labels)), [dispatch])
}
