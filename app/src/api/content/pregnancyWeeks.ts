/*
 * Reads the content for a week of amenorrhea, and keeps track of which of these contents the user
 * has read. The tracker list is cached as an answer with a list of ids, and a selector turns it
 * into a map for lookups. When a week has been recorded on the server, its id is written straight
 * into that cached list, so the list isn't fetched again. Reader and writer therefore have to
 * agree on the query key and on the cached shape.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query"

import { useSelectAppUserId } from "@/store/slices/user"
import { useAuthenticatedQuery, useMutationCall } from "../http/authenticatedQuery"
import type { ApiResponse } from "../http/http"
import { type CmsPage, getMany, type ReaderContext } from "./collections"
import { contentService } from "./contentClients"
import type { PregnancyWeekDocument, Relation } from "./contentDocuments"
import {
  audioFormatting,
  formatRecommendationPayloadToItems,
  getPopulated,
  recommendationsFormatting,
} from "./contentFormatters"

/**
 * The spread comes first so that the fields below replace the raw ones. Missing texts become ""
 * and relations without a record become null.
 */
export const formatPregnancyWeekContentPayload = (week: PregnancyWeekDocument) => ({
  ...week,
  weight: week.weight ?? "",
  animalSizeDescription: week.animalSizeDescription ?? "",
  fruit: getPopulated(week.fruit) ?? null,
  animal: getPopulated(week.animal) ?? null,
  baby: getPopulated(week.baby) ?? null,
  illustration: getPopulated(week.illustration) ?? null,
  audio: audioFormatting(getPopulated(week.audio)),
  recommendations: recommendationsFormatting(
    formatRecommendationPayloadToItems(week.recommendations),
  ),
})

export type PregnancyWeekContent = ReturnType<typeof formatPregnancyWeekContentPayload>

export const PREGNANCY_WEEK_CONTENT_QUERY_KEY = {
  ALL: ["pregnancyWeekContent"],
  GET_ONE: (week: number) => ["pregnancyWeekContent", "getOne", week],
}
/**
 * Starts with the same element as the key ALL above, so a cache operation that matches by that
 * prefix reaches the trackers too.
 */
export const PREGNANCY_WEEK_CONTENT_TRACKERS_QUERY_KEY = {
  GET_ALL: () => ["pregnancyWeekContent", "trackers", "get"],
}

const readWeeks = getMany<PregnancyWeekDocument>("pregnancy-week-content", {
  depth: 3,
  all: false,
  pagination: false,
})

export const pregnancyWeekContent = {
  getOne: async (week: number, { token, signal }: ReaderContext) => {
    const where = { amenorrheaWeek: { equals: week } }
    const { docs } = await readWeeks({ token, signal, params: { where, limit: 1 } })
    return docs[0] ? formatPregnancyWeekContentPayload(docs[0]) : null
  },
}

/** The text about a week of amenorrhea; null when there is none. */
export const useGetPregnancyWeekContent = (week = 0, enabled = true) =>
  useAuthenticatedQuery({
    queryKey: PREGNANCY_WEEK_CONTENT_QUERY_KEY.GET_ONE(week),
    // Runs only for whole numbers other than 0; the default week of 0 therefore leaves the query
    // idle.
    queryFn: context => pregnancyWeekContent.getOne(week, context),
    enabled: enabled && Number.isInteger(week) && week !== 0,
  })

interface ReadWeek {
  id: number
}

interface WeekView {
  appUserId: number
  pregnancyWeekContent: number
  token?: string
}

export const pregnancyWeekContentTrackers = {
  add: ({ pregnancyWeekContent: id, appUserId, token }: WeekView) =>
    contentService.httpPost("/pregnancy-week-content-tracker/upsert", {
      data: { appUserId, pregnancyWeekContentId: id },
      token,
    }),
  get: async (appUserId: number, { token, signal }: ReaderContext) => {
    const answer = await contentService.httpGet<
      CmsPage<{ pregnancyWeekContent?: Relation<ReadWeek> }>
    >("/pregnancy-week-content-tracker", {
      token,
      signal,
      params: { limit: 10_000, where: { appUserId: { equals: appUserId } }, pagination: false },
    })
    const data = answer.data.docs.flatMap(({ pregnancyWeekContent: week }): ReadWeek[] => {
      // A null relation also has the type "object", hence the optional access. Documents without
      // an id are dropped: 20, { id: 21 } and null give the ids 20 and 21.
      const id = typeof week === "object" ? week?.id : week
      return id ? [{ id }] : []
    })
    // The rest of the answer stays around the list, because this is the shape that markWeekRead
    // extends in the cache.
    return { ...answer, data }
  },
}

type ReadWeeks = Pick<ApiResponse<(ReadWeek | null)[]>, "data">

/**
 * Turns [{ id: 20 }, null, { id: 21 }] into { 20: true, 21: true }. An unread week has no key at
 * all, rather than false.
 */
export const formatPregnancyWeekContentTrackers = ({ data }: ReadWeeks): Record<number, true> =>
  Object.fromEntries(data.flatMap(week => (week ? [[week.id, true]] : [])))

/** The weeks that the user has read, by the ids of their contents. */
export const useGetPregnancyWeekContentTrackers = ({ enabled = true } = {}) => {
  const appUserId = useSelectAppUserId() ?? 0
  return useAuthenticatedQuery({
    queryKey: PREGNANCY_WEEK_CONTENT_TRACKERS_QUERY_KEY.GET_ALL(),
    queryFn: context => pregnancyWeekContentTrackers.get(appUserId, context),
    select: formatPregnancyWeekContentTrackers,
    enabled,
  })
}

export const markWeekRead = (client: QueryClient, id: number) =>
  client.setQueryData<ReadWeeks>(PREGNANCY_WEEK_CONTENT_TRACKERS_QUERY_KEY.GET_ALL(), cached => {
    // Without a cached answer the list starts empty. An id that is already there returns the
    // cached object as it is, so no duplicates arise; otherwise a new array is built and the
    // cached one isn't mutated. With 20 and 21 cached, adding 22 gives 20, 21, 22.
    const data = cached?.data ?? []
    return data.some(week => week?.id === id) ? cached : { ...cached, data: [...data, { id }] }
  })

export const useAddPregnancyWeekContentTrackers = () => {
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0
  return useMutationCall({
    mutationFn: ({ pregnancyWeekContent: id }: Pick<WeekView, "pregnancyWeekContent">, { token }) =>
      pregnancyWeekContentTrackers.add({ pregnancyWeekContent: id, appUserId, token }),
    // The id is taken from the mutation's variables, since the server's answer isn't used. A
    // failed call leaves the cache untouched.
    onSuccess: (_answer, { pregnancyWeekContent: id }) => void markWeekRead(client, id),
    // Sent in the background: the user isn't told of a failure.
    meta: { failureMessage: false },
  })
}
