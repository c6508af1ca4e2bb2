/*
 * Holds what the user has changed on a day but not yet saved, on top of the items and notes read
 * from the diary. Ticks are kept as differences only, so a stored item shows through until it's
 * touched, while the comment is a full text that an effect updates from the stored notes. From
 * both, the hook derives the change to save and whether saving is possible.
 */
import { useEffect, useRef, useState } from "react"

import type { Reading } from "@/design/Loaded"
import { followStored } from "@/domain/text"
import type { Kid } from "@/domain/user"

import { joinNotes } from "./comments"
import type { DiaryKind } from "./diaryKinds"
import { getItemChanges, isItemTicked, type Ticks } from "./itemChanges"

/**
 * One shared array, so that `stored` stays the same object between renders while nothing has been
 * read.
 */
const NOTHING: never[] = []

/** The stored entries of a day, with the user's unsaved changes. */
export const useDayDraft = (diary: DiaryKind, day: string, child?: Kid) => {
  const items = diary.useItems(day, child)
  const notes = diary.useNotes(day, child)
  const stored = items.data ?? NOTHING

  const dayKey = `${child?.id} ${day}`
  const [ticks, setTicks] = useState<{ dayKey: string; byItem: Ticks }>({ dayKey, byItem: {} })
  // Ticks made under another key count as none, from the very render in which the day or child
  // changes. The next tick replaces them.
  const byItem = ticks.dayKey === dayKey ? ticks.byItem : {}

  const [comment, setComment] = useState("")
  const storedComment = notes.data && joinNotes(notes.data)
  const former = useRef({ dayKey, text: "" })
  // While notes are still undefined, the ref keeps the last known text. When a new stored text
  // arrives for the same day, followStored gets it along with the typed and the former text; for
  // another day, it replaces what was typed.
  useEffect(() => {
    if (storedComment === undefined) return
    const { dayKey: formerKey, text } = former.current
    former.current = { dayKey, text: storedComment }
    if (storedComment === text) return
    setComment(typed =>
      formerKey === dayKey ? followStored(typed, text, storedComment) : storedComment,
    )
  }, [storedComment, dayKey])

  /**
   * Set after a failure, when it isn't known what was stored: the day is then read again before the
   * next attempt.
   */
  const [isUncertain, setIsUncertain] = useState(false)
  // The flag goes up before the requests, which blocks saving until both have answered. One failed
  // answer keeps it up.
  const readAgain = async () => {
    setIsUncertain(true)
    const answers = await Promise.all([items.refetch(), notes.refetch()])
    setIsUncertain(answers.some(({ isError }) => isError))
  }

  const readings = [items, notes]
  const isFetching = readings.some(reading => reading.isFetching)
  // Older data may still be there while the state is uncertain, so loading then follows
  // isFetching, and a finished fetch with the flag still up counts as a failure to load.
  const reading: Reading = {
    isLoading: isUncertain ? isFetching : readings.some(({ isLoading }) => isLoading),
    isLoadingError: isUncertain ? !isFetching : readings.some(query => query.isLoadingError),
    failureReason: items.failureReason ?? notes.failureReason,
    refetch: readAgain,
  }

  const changes = getItemChanges(byItem, stored)
  const isKnown = !!items.data && !!notes.data && !isUncertain
  return {
    reading,
    readAgain,
    isTicked: (item: string) => isItemTicked(byItem, stored, item),
    tick: (item: string, isTicked: boolean) =>
      setTicks({ dayKey, byItem: { ...byItem, [item]: isTicked } }),
    /** Includes items that aren't offered any more. */
    mentioned: [...stored.map(({ symptom }) => symptom), ...Object.keys(byItem)],
    comment,
    setComment,
    change: { day, ...changes, notes: notes.data ?? NOTHING, comment: comment.trim() },
    canSave:
      isKnown &&
      (changes.added.length > 0 || changes.removed.length > 0 || comment.trim() !== storedComment),
  }
}
