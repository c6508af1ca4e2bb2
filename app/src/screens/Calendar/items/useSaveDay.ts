import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { isGone } from "@/api/http/failureTexts"
import type { Kid } from "@/domain/user"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { getNoteChanges, type Note } from "./comments"
import { type DayItem, type DiaryKind, describeItem } from "./diaryKinds"

interface DayChange {
  day: string
  added: readonly string[]
  removed: readonly DayItem[]
  /** The stored notes, which the comment replaces. */
  notes: readonly Note[]
  comment: string
}

/** Waits for all requests before failing, so that none is still running. */
const finishAll = async (requests: Promise<unknown>[]) => {
  const failure = (await Promise.allSettled(requests)).find(({ status }) => status === "rejected")
  if (failure?.status === "rejected") throw failure.reason
}

const useDayWriter = (diary: DiaryKind, child?: Kid) => {
  const items = diary.useItemWrites(child)
  const notes = diary.useNoteWrites(child)

  const addItem = async (date: string, symptom: string) => {
    await items.create({ date, symptom })
    diary.logItem(describeItem(diary, symptom))
  }
  const saveNote = async ({ day: date, notes: stored, comment: content }: DayChange) => {
    const [first] = stored
    const { isWritten, removed } = getNoteChanges(stored, content)
    const create = () => notes.create({ date, content })
    if (isWritten && first)
      await notes
        .edit({ id: first.id, date, content, before: { date, content: first.content } })
        // The other parent has deleted the note: what was written now begins another.
        .catch(error => (isGone(error, first) ? create() : Promise.reject(error)))
    else if (isWritten) await create()
    await finishAll(removed.map(({ id }) => notes.remove(id)))
  }

  return async (change: DayChange) => {
    await finishAll(change.added.map(item => addItem(change.day, item)))
    await finishAll(change.removed.map(({ id }) => items.remove(id)))
    await saveNote(change)
  }
}

const FAILURE = {
  title: "ERROR_MODAL.TITLE",
  description: "ERROR_MODAL.MSG",
  cta: "ERROR_MODAL.BACK",
}

interface After {
  leave: () => void
  /** Called after a failure. Some changes may have been stored. */
  onFailure: () => void
}

/** Saves the changes of a day, and leaves the screen. */
export const useSaveDay = (
  diary: DiaryKind,
  child: Kid | undefined,
  { leave, onFailure }: After,
) => {
  const writing = useMutationCall({
    mutationFn: useDayWriter(diary, child),
    onError: onFailure,
    meta: TOLD_BY_SCREEN,
  })
  return useSaveEntry<DayChange, unknown>(() => writing, { leave, getFailure: () => FAILURE })
}
