import { type QueryClient, useQueryClient } from "@tanstack/react-query"

import type { CyclePreferences } from "@/domain/cycle"
import { isEmptyObject } from "@/domain/text"

import { TOLD_BY_SCREEN, useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPost, httpPut } from "./http/mainClient"

export const CYCLE_PREFERENCES_QUERY_KEYS = {
  ALL: ["cyclePreferences"],
  GET: () => ["cyclePreferences", "get"],
  SET: () => ["cyclePreferences", "set"],
  UPDATE: () => ["cyclePreferences", "update"],
}

const url = "/apifo/cycle-preferences"

export const cyclePreferences = {
  get: () => httpGet<CyclePreferences>({ url }),
  set: (data: Omit<CyclePreferences, "cycleNumber">) =>
    httpPost<CyclePreferences>({ url, params: { data } }),
  /** Only the changed fields are sent. */
  update: (data: Partial<CyclePreferences>) => httpPut<CyclePreferences>({ url, params: { data } }),
}

/** Null for a user who hasn't set the tracking up yet. */
export const useCyclePreferences = (enabled = true) =>
  useAuthenticatedQuery({
    queryKey: CYCLE_PREFERENCES_QUERY_KEYS.GET(),
    queryFn: cyclePreferences.get,
    select: ({ data }) => (isEmptyObject(data) ? null : data),
    enabled,
  })

const followWrite = (client: QueryClient) => {
  const queryKey = CYCLE_PREFERENCES_QUERY_KEYS.GET()
  return {
    meta: TOLD_BY_SCREEN,
    onSuccess: async (answer: ApiResponse<CyclePreferences>) => {
      // An older answer that is still under way would undo the change.
      await client.cancelQueries({ queryKey })
      client.setQueryData(queryKey, answer)
    },
    // The service can have stored them, and only its answer was lost.
    onError: () => void client.invalidateQueries({ queryKey }),
  }
}

export const useSetCyclePreferences = () =>
  useMutationCall({
    ...followWrite(useQueryClient()),
    mutationKey: CYCLE_PREFERENCES_QUERY_KEYS.SET(),
    mutationFn: cyclePreferences.set,
  })

export const useUpdateCyclePreferences = () =>
  useMutationCall({
    ...followWrite(useQueryClient()),
    mutationKey: CYCLE_PREFERENCES_QUERY_KEYS.UPDATE(),
    mutationFn: cyclePreferences.update,
  })
