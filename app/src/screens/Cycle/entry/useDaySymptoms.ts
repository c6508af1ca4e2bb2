import { useQueryClient } from "@tanstack/react-query"
import { useMemo, useState } from "react"
import { CYCLE_DATA_QUERY_KEYS } from "@/api/cycleData"
import {
  CYCLE_SYMPTOMS_QUERY_KEYS,
  useAddCycleSymptom,
  useCycleSymptomListDay,
  useDeleteCycleSymptom,
} from "@/api/cycleSymptoms"
import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import type { CycleSymptomGroupKey } from "@/domain/cycleSymptoms"

import { getSelection, type SymptomSelection } from "../symptoms/selection"
import { changesOvulationTest, type DayChanges, getDayChanges, pressSymptom } from "./daySymptoms"

/** Waits for all of them before it fails, so that nothing is under way when the user tries again. */
const settle = async (requests: Promise<unknown>[]) => {
  const results = await Promise.allSettled(requests)
  const failed = results.find(result => result.status === "rejected")
  if (failed) throw failed.reason
}

/** Brings the records of a day to what the user has chosen. */
export const useSaveDaySymptoms = () => {
  const client = useQueryClient()
  const { mutateAsync: add } = useAddCycleSymptom()
  const { mutateAsync: remove } = useDeleteCycleSymptom()
  return useMutationCall({
    mutationFn: async ({ date, removed, added }: DayChanges & { date: string }) => {
      await settle(removed.map(({ id }) => remove(id)))
      await settle(added.map(symptom => add({ date, symptom })))
      return { added }
    },
    meta: TOLD_BY_SCREEN,
    // It can be stored all the same: unknown here, it would be written once more.
    onError: () => void client.invalidateQueries({ queryKey: CYCLE_SYMPTOMS_QUERY_KEYS.LIST }),
    onSettled: (_answer, _error, { date, ...changes }) => {
      void client.invalidateQueries({ queryKey: CYCLE_SYMPTOMS_QUERY_KEYS.LIST_DAY(date) })
      if (changesOvulationTest(changes))
        void client.invalidateQueries({ queryKey: CYCLE_DATA_QUERY_KEYS.LIST })
    },
  })
}

const NO_EDITS: SymptomSelection = new Map()

/** The symptoms of a day with what the user changes; what is read anew meanwhile doesn't undo that. */
export const useDaySymptoms = (day: string) => {
  const reading = useCycleSymptomListDay(day)
  const [edited, setEdited] = useState({ day, edits: NO_EDITS })
  const edits = edited.day === day ? edited.edits : NO_EDITS
  const selection = useMemo(
    () => new Map([...getSelection(reading.data), ...edits]),
    [reading.data, edits],
  )
  return {
    reading,
    selection,
    changes: getDayChanges(selection, reading.data),
    press: (group: CycleSymptomGroupKey, symptom: string) =>
      setEdited({ day, edits: new Map([...edits, ...pressSymptom(selection, group, symptom)]) }),
  }
}
