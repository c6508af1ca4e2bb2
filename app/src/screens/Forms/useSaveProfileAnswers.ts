import { useQueryClient } from "@tanstack/react-query"
import { useCallback } from "react"

import { useAddProfileDetails } from "@/api/account"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { shouldRetry } from "@/api/http/queryClient"
import { useAppStore } from "@/store/hooks"
import { analyticsCreators } from "@/store/slices/analytics"

/**
 * Keeps answers about the user in her profile. A failure is reported and told, and keeps nobody; an
 * insistent save tries a few times before, for a screen that doesn't wait for it.
 */
export const useSaveProfileAnswers = ({ isInsistent = false } = {}) => {
  const store = useAppStore()
  const client = useQueryClient()
  const { mutateAsync: addDetails, isPending } = useAddProfileDetails(
    isInsistent ? { retry: shouldRetry } : {},
  )

  const save = useCallback(
    async (profile: Record<string, unknown>) => {
      const { id = 0 } = store.getState().user.data
      const traits = Object.entries(profile).map(([key, value]) => [key, String(value)])
      store.dispatch(
        analyticsCreators.requestIdentification({ id: String(id), ...Object.fromEntries(traits) }),
      )
      try {
        await addDetails(profile)
        void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
      } catch {
        // Told already.
      }
    },
    [store, client, addDetails],
  )

  return { save, isSaving: isPending }
}
