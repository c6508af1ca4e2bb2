/*
 * Reads and writes weighings and keeps the cached lists in step with each write. Answers stay in
 * the cache as they were sent and are converted in `select`, so the write hooks work on
 * `StoredWeight` and the read hooks hand out plain numbers. An added weighing goes to the current
 * list and the tools list; an edit or a delete is applied to the previous pregnancy's list as
 * well.
 */
import type { QueryClient } from "@tanstack/react-query"

import { formatPregnancy } from "@/domain/pregnancy"
import type { ServerPregnancy } from "@/domain/user"
import { useLocale } from "@/store/localeHooks"

import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import { isGone } from "./http/failureTexts"
import type { ApiResponse } from "./http/http"
import { httpDelete, httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import { type Edited, getChanges } from "./records/changes"
import type { WriteOptions } from "./records/createRecords"
import { updateCached, updateMeasureCache, updateMeasureList } from "./records/measureLists"
import { updateToolsList } from "./records/toolsCache"

export interface UserWeightMeasure {
  id: number
  /** "YYYY-MM-DD" */
  date: string
  /** In kilograms. */
  weight: number
}

/** The service may send a decimal as a text. */
export type StoredWeight = Omit<UserWeightMeasure, "weight"> & { weight: number | string }

/**
 * Both parts can be absent, so the code below checks each one before it formats, converts or
 * changes it.
 */
interface PreviousWeights {
  pregnancy?: ServerPregnancy
  weights?: StoredWeight[]
}

const CURRENT = ["getUserWeights"]
const PREVIOUS = ["getUserPreviousWeights"]

const URL = "/apifo/user-weights/"

/** The weights of the signed-in user's pregnancy: the service knows both from the token. */
export const userWeights = {
  getAll: () => httpGet<StoredWeight[]>({ url: URL }),
  getPrevious: () => httpGet<PreviousWeights>({ url: `${URL}previous` }),
  add: (data: Omit<UserWeightMeasure, "id">) =>
    httpPost<StoredWeight>({ url: URL, params: { data } }),
  // The id only builds the address; what else `getChanges` returns is the body.
  edit: (measure: Edited<UserWeightMeasure>) => {
    const { id, ...data } = getChanges(measure)
    return httpPut<StoredWeight>({ url: URL + path`${id}`, params: { data } })
  },
  delete: (id: number) => httpDelete({ url: URL + path`${id}` }),
}

/**
 * The empty change adds and removes nothing. The weights are made numbers afterwards, so that
 * "62.5" and 62.5 both come out as 62.5.
 */
export const readWeights = (weights: readonly StoredWeight[]): UserWeightMeasure[] =>
  updateMeasureList({}, weights).map(measure => ({ ...measure, weight: Number(measure.weight) }))

interface ReadOptions {
  enabled?: boolean
}

/**
 * Takes a whole list and returns the list to store, so one function can be applied to each of the
 * three cached places.
 */
type Change = (weights: StoredWeight[]) => StoredWeight[]

const updateTools = (client: QueryClient, change: Change) =>
  updateToolsList(client, { field: "appUserWeight" }, change)

/** A weighing can be of either pregnancy. */
const updateAllLists = (client: QueryClient, change: Change) =>
  Promise.all([
    updateCached<ApiResponse<StoredWeight[]>>(client, CURRENT, answer => ({
      ...answer,
      data: change(answer.data),
    })),
    updateCached<ApiResponse<PreviousWeights>>(client, PREVIOUS, ({ data, ...answer }) => ({
      ...answer,
      data: { ...data, weights: data.weights && change(data.weights) },
    })),
    updateTools(client, change),
  ])

/** The weighings of the current pregnancy, oldest first. */
export const useGetUserWeightList = (options?: ReadOptions) =>
  useAuthenticatedQuery({
    ...options,
    queryKey: CURRENT,
    queryFn: userWeights.getAll,
    select: ({ data }) => readWeights(data),
  })

/** The last pregnancy that has ended, and its weighings. */
export const useGetUserWeightPreviousPregnancyList = (options?: ReadOptions) => {
  const { locale } = useLocale()
  return useAuthenticatedQuery({
    ...options,
    queryKey: PREVIOUS,
    queryFn: userWeights.getPrevious,
    // Depends on the locale through `formatPregnancy`, while the cached answer doesn't, which is
    // why the locale isn't part of the query key.
    select: ({ data: { pregnancy, weights } }) => ({
      pregnancy: pregnancy && formatPregnancy(pregnancy, locale),
      weights: weights && readWeights(weights),
    }),
  })
}

export const useAddUserWeight = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: ["addUserWeight"],
    mutationFn: userWeights.add,
    // The previous pregnancy's list is left alone here: a new weighing is put into the current
    // one.
    onSuccess: async ({ data: newMeasure }, _, __, { client }) => {
      await updateCached(client, CURRENT, updateMeasureCache({ newMeasure }))
      await updateTools(client, weights => updateMeasureList({ newMeasure }, weights))
    },
  })

export const useEditUserWeight = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: ["editUserWeight"],
    mutationFn: userWeights.edit,
    // The changed weighing goes only into lists that held its id. With 4 and 5 in the current list
    // and 1 and 2 in the previous one, an edit of 5 must not add it to the second list, which
    // `updateMeasureList` is therefore not called for.
    onSuccess: ({ data: newMeasure }, { id: deletedMeasureId }, _, { client }) =>
      updateAllLists(client, weights =>
        weights.some(({ id }) => id === deletedMeasureId)
          ? updateMeasureList({ deletedMeasureId, newMeasure }, weights)
          : weights,
      ),
    // If `isGone` finds that the weighing no longer exists, it is taken out of the lists here too.
    // After other failures the cached lists stay as they were.
    onError: async (error, measure, _, { client }) => {
      if (!isGone(error, measure)) return
      await updateAllLists(client, weights =>
        updateMeasureList({ deletedMeasureId: measure.id }, weights),
      )
    },
  })

export const useDeleteUserWeight = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: ["deleteUserWeight"],
    mutationFn: userWeights.delete,
    // No check for the id is needed as in the edit, since nothing is added.
    onSuccess: (_, deletedMeasureId, __, { client }) =>
      updateAllLists(client, weights => updateMeasureList({ deletedMeasureId }, weights)),
  })
