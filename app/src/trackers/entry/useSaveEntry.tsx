import type { MutationMeta, UseMutationResult } from "@tanstack/react-query"
import { type ReactNode, useEffect, useRef } from "react"
import { useTranslation } from "react-i18next"

import { TOLD_BY_SCREEN } from "@/api/http/authenticatedQuery"
import { isTransportFailure } from "@/api/http/errors"
import { GONE, isGone, NO_NETWORK } from "@/api/http/failureTexts"
import { useScreenFocus } from "@/api/http/screenFocus"
import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import { goBack } from "@/navigation/navigate"
import { useAppStore } from "@/store/hooks"

/** A hook that writes an entry. It reports failures itself unless its `meta` says otherwise. */
export type WriteHook<Entry, Answer = unknown> = (options?: {
  meta?: MutationMeta
}) => Pick<
  UseMutationResult<Answer, unknown, Entry>,
  "mutateAsync" | "isPending" | "isError" | "error" | "reset"
>

interface After<Answer> {
  /** Called after saving, even if the user has left the screen meanwhile. */
  onSaved?: (answer: Answer) => void
  /** Called after saving, but only while the screen is in front. */
  leave: (answer: Answer) => void
  /** Leaves a record that somebody else has deleted meanwhile: goes back when absent. */
  leaveGone?: () => void
  /**
   * The keys of a tracker's own texts for a failure, which a dialog shows; `cta` adds a button.
   * Without them the general popup reports it.
   */
  getFailure?: (error: unknown) => { title: string; description: string; cta?: string }
  /**
   * Called after a failure. Without `getFailure` it has to tell the user, as a sheet would hide the
   * general popup.
   */
  onFailed?: (error: unknown) => void
}

export interface Saving<Entry> {
  /** `onOwnSaved` is called together with the screen's `onSaved`. */
  save: (entry: Entry, onOwnSaved?: () => void) => Promise<void>
  isSaving: boolean
  failureAlert: ReactNode
}

/**
 * Saves, changes or deletes an entry, then leaves the screen. Repeated calls of `save` send it only
 * once. After a failure the screen stays as it is; an answer that arrives after signing out is
 * ignored.
 */
export const useSaveEntry = <Entry, Answer = unknown>(
  useWrite: WriteHook<Entry, Answer>,
  { onSaved, leave, leaveGone = goBack, getFailure, onFailed }: After<Answer>,
): Saving<Entry> => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const { getState } = useAppStore()
  const isToldHere = !!(getFailure || onFailed)
  const writing = useWrite(isToldHere ? { meta: TOLD_BY_SCREEN } : undefined)

  const isSending = useRef(false)
  const screen = useRef<"inFront" | "behind" | "closed">("inFront")
  const isFocused = useScreenFocus()
  useEffect(() => {
    screen.current = isFocused ? "inFront" : "behind"
    return () => {
      screen.current = "closed"
    }
  }, [isFocused])

  const getTexts = (error: unknown) => {
    const own = getFailure?.(error)
    return isTransportFailure(error)
      ? { ...own, title: NO_NETWORK.title, description: NO_NETWORK.text }
      : { title: "", description: "", ...own }
  }

  const save = async (entry: Entry, onOwnSaved?: () => void) => {
    if (isSending.current) return
    isSending.current = true
    const userId = getState().user.data.id
    const isSameSession = () => getState().user.data.id === userId
    let answer: Answer
    try {
      answer = await writing.mutateAsync(entry)
    } catch (error) {
      if (!isSameSession()) return
      if (isGone(error, entry)) {
        writing.reset()
        if (isToldHere) displayText(t(GONE), "error")
        if (screen.current === "inFront") leaveGone()
        return
      }
      // The dialog has closed with its screen.
      if (screen.current === "closed" && getFailure) displayText(t(getTexts(error).title), "error")
      onFailed?.(error)
      return
    } finally {
      isSending.current = false
    }
    if (!isSameSession()) return
    onSaved?.(answer)
    onOwnSaved?.()
    if (screen.current === "inFront") leave(answer)
  }

  const failure = writing.isError && getFailure ? getTexts(writing.error) : undefined
  return {
    save,
    isSaving: writing.isPending,
    failureAlert: failure && (
      <AlertModal
        isVisible
        onClose={writing.reset}
        title={t(failure.title)}
        description={t(failure.description)}
        primaryAction={failure.cta ? { label: t(failure.cta), onPress: writing.reset } : undefined}
      />
    ),
  }
}
