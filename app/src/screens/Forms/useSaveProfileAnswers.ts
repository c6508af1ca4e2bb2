import { useCallback } from "react"

import { shouldRetry } from "@/api/http/queryClient"
import { useSendProfileAnswers } from "@/api/profileAnswers"
import { useAppStore } from "@/store/hooks"
import { analyticsCreators } from "@/store/slices/analytics"

/**
 * Keeps answers about the user in her profile. A failure is reported and told, and keeps nobody; an
 * insistent save tries a few times before, for a screen that doesn't wait for it.
 */
export const useSaveProfileAnswers = ({ isInsistent = false } = {}) => {
  const store = useAppStore()
  const { send, isPending } = useSendProfileAnswers(isInsistent ? { retry: shouldRetry } : {})

  const save = useCallback(
    async (profile: Record<string, unknown>) => {
      const { id = 0 } = store.getState().user.data
      const traits = Object.entries(profile).map(([key, value]) => [key, String(value)])
      store.dispatch(
        analyticsCreators.requestIdentification({ id: String(id), ...Object.fromEntries(traits) }),
      )
      // A failure has been told already; the answers are sent later.
      await send(profile).catch(() => {})
    },
    [store, send],
  )

  return { save, isSaving: isPending }
}
