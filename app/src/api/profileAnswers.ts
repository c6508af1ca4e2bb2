/*
 * Sends profile answers and keeps them in the store until the server has taken them. Each send
 * merges the kept answers with the new ones, so a failed request loses nothing, and
 * `useSendUnsentAnswers` repeats a leftover one when the account is there.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useEffect, useRef } from "react"

import { useAppStore } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"
import { type ProfileDetails, useAddProfileDetails } from "./account"
import { TOLD_BY_SCREEN, USER_QUERY_KEYS } from "./http/authenticatedQuery"

/** Sends the user's profile answers, together with those that couldn't be sent before. */
export const useSendProfileAnswers = (options: Parameters<typeof useAddProfileDetails>[0]) => {
  const store = useAppStore()
  const client = useQueryClient()
  const { mutateAsync, isPending } = useAddProfileDetails(options)

  const send = useCallback(
    async (answers?: ProfileDetails) => {
      // The newest answer to a question wins. With `{ sex: "feminine" }` kept, sending `{ source:
      // "TV" }` sends both.
      const unsent = { ...store.getState().user.unsentProfile, ...answers }
      // Stored before the request, so the answers are still there if it fails or the app is closed
      // meanwhile.
      store.dispatch(userCreators.setUnsentProfile(unsent))
      await mutateAsync(unsent)
      // Compares identity, not content: a send that began during the wait has stored another
      // object, whose answers must not be wiped.
      if (store.getState().user.unsentProfile === unsent)
        store.dispatch(userCreators.setUnsentProfile(undefined))
      void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
    },
    [store, client, mutateAsync],
  )

  return { send, isPending }
}

/** Sends the answers that couldn't be sent before, once at each start. */
export const useSendUnsentAnswers = (account?: object) => {
  const store = useAppStore()
  const { send } = useSendProfileAnswers({ meta: TOLD_BY_SCREEN })
  const isDone = useRef(false)
  useEffect(() => {
    if (!account || isDone.current || !store.getState().user.unsentProfile) return
    // Set before sending, so a new `account` object after a failure doesn't start another attempt.
    isDone.current = true
    send().catch(() => {})
  }, [account, store, send])
}
