/*
 * Keeps the user's own pregnancy symptom labels in a note list and gives components two hooks to
 * change it. useCallback keeps the functions the same between renders, so they can stand in
 * dependency lists.
 */
import { useCallback } from "react"

import { useAppDispatch } from "../hooks"
import { createNoteList } from "./noteList"

const slice = createNoteList("pregnancySymptomNotes")

export const pregnancySymptomNotes = slice.reducer

export const useAddPregnancySymptomNote = () => {
  const dispatch = useAppDispatch()
  return useCallback((label: string) => dispatch(slice.actions.add(label)), [dispatch])
}

export const useRemovePregnancySymptomNotes = () => {
  const dispatch = useAppDispatch()
  return useCallback((labels: string[]) => dispatch(slice.actions.remove(labels)), [dispatch])
}
