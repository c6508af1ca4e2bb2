import { useCallback, useMemo } from "react"

import { useAppStore } from "@/store/hooks"
import { draftChatMessageCreators } from "@/store/slices/chatDraftMessages"

/** An unsent text, by the name of where it is written. It outlasts the screen and the app's end. */
export const useDraft = (key: number | string) => {
  const store = useAppStore()
  const read = useCallback(() => store.getState().chatDraftMessages[key] ?? "", [store, key])
  const write = useCallback(
    (message: string) =>
      void store.dispatch(draftChatMessageCreators.setDraft({ discussionId: key, message })),
    [store, key],
  )
  return useMemo(() => ({ read, write }), [read, write])
}

/** Numbers of threads can be those of rooms. */
export const useThreadDraft = (threadId: number | string) => useDraft(`thread:${threadId}`)
