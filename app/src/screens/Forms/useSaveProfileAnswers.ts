import { useCallback } from "react"

import { shouldRetry } from "@/api/http/queryClient"
import { useSendProfileAnswers } from "@/api/profileAnswers"
import { useAppStore } from "@/store/hooks"
import { analyticsCreators } from "@/store/slices/analytics"

/**
 * Saves answers in the user's profile. A failure is reported and shown, but doesn't stop the user.
 * With `isInsistent`, for screens that don't wait, it is tried several times.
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
      // The failure has been shown; the answers are sent later.
      await send(profile).catch(() => {})
    },
    [store, send],
  )

  return { save, isSaving: isPending }
}
