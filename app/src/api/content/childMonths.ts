/*
 * Fetches the editorial text for one month number and posts a tracker for it on behalf of the app
 * user. A read passes through the shared collection reader and has its relations resolved before
 * it enters the query cache; the hook's select step then shapes audio and recommendations for
 * display. The tracker is a separate mutation that takes its token from the mutation's context and
 * its user id from the store.
 */
import { useSelectAppUserId } from "@/store/slices/user"

import { useAuthenticatedQuery, useMutationCall } from "../http/authenticatedQuery"
import { getMany, type ReaderContext } from "./collections"
import { contentService } from "./contentClients"
import type { ChildMonthDocument } from "./contentDocuments"
import {
  audioFormatting,
  formatAuthor,
  formatRecommendationPayloadToItems,
  getPopulated,
  recommendationsFormatting,
} from "./contentFormatters"

export const formatChildMonthContentPayloadToChildMonthContent = (month: ChildMonthDocument) => ({
  ...month,
  audio: getPopulated(month.audio),
  author: formatAuthor(month.author),
  fromAuthor: formatAuthor(month.fromAuthor),
  recommendations: formatRecommendationPayloadToItems(month.recommendations),
})

export type ChildMonthContent = ReturnType<typeof formatChildMonthContentPayloadToChildMonthContent>

export const CHILD_PROGRESSION_QUERY_KEYS = {
  // The month is part of the key, so each month has its own cache entry.
  GET_ONE: (month?: number) => ["getChildProgression", month],
  ADD_TRACKERS: ["addChildProgressionTrackers"],
}

interface MonthView {
  childMonthContent: number
  appUserId: number
  token?: string
}

/**
 * Paging is off because one document is wanted: with a limit of 1, reading on would send one more
 * request for each further match.
 */
const readMonths = getMany<ChildMonthDocument>("child-month-content", { depth: 3, all: false })

export const childMonthContentApi = {
  getOne: async (month: number, { token, signal }: ReaderContext) => {
    const where = { monthNumber: { equals: month } }
    const { docs } = await readMonths({ token, signal, params: { where, limit: 1 } })
    // No match gives null, not undefined, because the query library doesn't accept undefined as a
    // query's data.
    return docs[0] ? formatChildMonthContentPayloadToChildMonthContent(docs[0]) : null
  },
  addTrackers: ({ childMonthContent, appUserId, token }: MonthView) =>
    contentService.httpPost("/child-month-content-tracker/upsert", {
      data: { appUserId, childMonthContentId: childMonthContent },
      token,
    }),
}

export const selectChildProgression = (month: ChildMonthContent | null) =>
  month && {
    ...month,
    audio: audioFormatting(month.audio),
    recommendations: recommendationsFormatting(month.recommendations),
  }

/** The text about a month of a child's age; null when there is none. */
export const useGetChildProgression = ({
  targetMonth = -1,
  enabled = true,
}: {
  /**
   * The default of -1 keeps the query off, as only whole numbers from 0 up are asked for; month 0
   * counts.
   */
  targetMonth?: number
  enabled?: boolean
}) =>
  useAuthenticatedQuery({
    queryKey: CHILD_PROGRESSION_QUERY_KEYS.GET_ONE(targetMonth),
    queryFn: context => childMonthContentApi.getOne(targetMonth, context),
    select: selectChildProgression,
    enabled: enabled && Number.isInteger(targetMonth) && targetMonth >= 0,
  })

export const useAddChildProgressionTrackers = () => {
  const appUserId = useSelectAppUserId() ?? 0
  return useMutationCall({
    mutationKey: CHILD_PROGRESSION_QUERY_KEYS.ADD_TRACKERS,
    mutationFn: ({ childMonthContent }: Pick<MonthView, "childMonthContent">, { token }) =>
      childMonthContentApi.addTrackers({ childMonthContent, appUserId, token }),
    // Sent in the background: the user isn't told of a failure.
    meta: { failureMessage: false },
  })
}
