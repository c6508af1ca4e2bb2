import type { UseMutationResult } from "@tanstack/react-query"
import { useEffect, useRef } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"

export interface After {
  /** What belongs to the save: it also runs when the user has left the screen meanwhile. */
  onSaved?: () => void
  /** Runs only while the screen is in front. */
  leave: () => void
  /** Runs when the screen has closed, so that it can't show the failure itself. */
  onFailedUnseen?: () => void
}

/** Gives a function that sends an entry once, however often it is called, and leaves the screen. */
export const useSaveAndLeave = <Entry, Answer>(
  { mutateAsync }: Pick<UseMutationResult<Answer, unknown, Entry>, "mutateAsync">,
  { onSaved, leave, onFailedUnseen }: After,
) => {
  const isSending = useRef(false)
  const screen = useRef<"inFront" | "behind" | "closed">("inFront")
  const isFocused = useScreenFocus()
  useEffect(() => {
    screen.current = isFocused ? "inFront" : "behind"
    return () => {
      screen.current = "closed"
    }
  }, [isFocused])

  return async (entry: Entry) => {
    if (isSending.current) return
    isSending.current = true
    try {
      await mutateAsync(entry)
    } catch {
      // The mutation or the screen tells the user.
      if (screen.current === "closed") onFailedUnseen?.()
      return
    } finally {
      isSending.current = false
    }
    onSaved?.()
    if (screen.current === "inFront") leave()
  }
}
