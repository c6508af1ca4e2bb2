import type { Dispatch } from "@reduxjs/toolkit"
import { MutationCache, onlineManager, QueryCache, QueryClient } from "@tanstack/react-query"

import { onReachabilityChange } from "@/platform/device/reachability"
import { deprecatedT } from "@/translations/i18n"

import { createConnectionAlerts } from "./connectionAlerts"
import { captureQueryError } from "./errorReports"
import { getErrorStatus } from "./errors"
import { GONE, getFailureKey, isGone } from "./failureTexts"

declare module "@tanstack/react-query" {
  interface Register {
    /** Failures are plain records of several shapes: read them with `getErrorStatus`. */
    defaultError: unknown
    mutationMeta: {
      /**
       * Key of the text that reports a failure to the user, in place of the general one. False for a
       * write whose screen reports it itself, and for one that the user didn't ask for.
       */
      failureMessage?: string | false
    }
  }
}

export const QUERY_OPTIONS = {
  DEFAULT_STALE_TIME: 300_000,
  DEFAULT_CACHE_TIME: 300_000,
  SEARCH_STALE_TIME: 1_140_000,
  REFETCH_UNSEEN_MSG_TIME: 180_000,
} as const

const MOST_RETRIES = 3
const FINAL_STATUSES = [400, 401, 403, 404, 429]

/** Whether to try again: only after failures that may be temporary. */
export const shouldRetry = (failures: number, error: unknown) =>
  failures < MOST_RETRIES && !FINAL_STATUSES.includes(getErrorStatus(error))

let showFailure: (text: string) => void = () => {}

/** Start-up sets how a failed write is shown. */
export const connectMutationFailures = (handler: (text: string) => void) => {
  showFailure = handler
}

export const createQueryClient = (dispatch: Dispatch) => {
  const updateAlerts = createConnectionAlerts(dispatch)
  const mutationCache = new MutationCache({
    onError: (error, variables, _result, mutation) => {
      captureQueryError(error)
      // The end of a session empties the cache: the next user isn't told of the former one's writes.
      if (!mutationCache.getAll().includes(mutation)) return
      const message = mutation.meta?.failureMessage
      if (message !== false)
        showFailure(deprecatedT(isGone(error, variables) ? GONE : getFailureKey(error, message)))
    },
  })
  return new QueryClient({
    queryCache: new QueryCache({
      onError: (error, query) => captureQueryError(error, query),
      onSettled: (result, error) => updateAlerts(result, error),
    }),
    mutationCache,
    defaultOptions: {
      queries: {
        // A paused request never fails, and nobody would be told that the network is gone.
        networkMode: "always",
        refetchOnWindowFocus: false,
        refetchOnReconnect: true,
        staleTime: QUERY_OPTIONS.DEFAULT_STALE_TIME,
        gcTime: QUERY_OPTIONS.DEFAULT_CACHE_TIME,
        retry: shouldRetry,
      },
      mutations: { networkMode: "always" },
    },
  })
}

let queryClient: QueryClient | undefined

/** The one cache of server data. The first call creates it and needs the store. */
export const getQueryClient = (store?: { dispatch: Dispatch }) => {
  if (queryClient) return queryClient
  if (!store) throw new Error("Store is required to initialize queryClient")
  onlineManager.setEventListener(onReachabilityChange)
  queryClient = createQueryClient(store.dispatch)
  return queryClient
}
