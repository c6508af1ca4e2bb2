import type { UseMutationResult } from "@tanstack/react-query"
import { useEffect, useRef } from "react"

import { useScreenFocus } from "@/api/screenFocus"

interface After {
  /** What belongs to the save: it also runs when the user has left the screen meanwhile. */
  onSaved?: () => void
  /** Runs only while the screen is in front. */
  leave: () => void
}

/** Gives a function that sends an entry once, however often it is called, and leaves the screen. */
export const useSaveAndLeave = <Entry, Answer>(
  { mutateAsync }: Pick<UseMutationResult<Answer, unknown, Entry>, "mutateAsync">,
  { onSaved, leave }: After,
) => {
  const isSending = useRef(false)
  const isInFront = useRef(true)
  const isFocused = useScreenFocus()
  useEffect(() => {
    isInFront.current = isFocused
    return () => {
      isInFront.current = false
    }
  }, [isFocused])

  return async (entry: Entry) => {
    if (isSending.current) return
    isSending.current = true
    try {
      await mutateAsync(entry)
    } catch {
      // The mutation tells the user.
      return
    } finally {
      isSending.current = false
    }
    onSaved?.()
    if (isInFront.current) leave()
  }
}
