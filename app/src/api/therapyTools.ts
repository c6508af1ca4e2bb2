/*
 * Reads and saves the daily answers that a user gives to the tools of a followed programme. The
 * query asks for the current week and caches the list under the item's id. A saved answer is then
 * merged into that same list, so the week shows it without another request.
 */
import { getDayText, localDate } from "@/domain/dates"

import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPost } from "./http/mainClient"
import { path } from "./http/paths"

type ItemId = number | string

export const TOOL_VALUES = { BAD: "bad", NEUTRAL: "neutral", GOOD: "good", GREAT: "great" } as const
export type ToolValue = (typeof TOOL_VALUES)[keyof typeof TOOL_VALUES]

/** One day's answer to a daily tool of a programme. */
export interface TherapyToolEntry {
  id: number
  slug: string
  /** "YYYY-MM-DD" */
  date: string
  value: ToolValue
}

type ToolAnswer = Omit<TherapyToolEntry, "id"> & { therapyItemId: ItemId }

export const THERAPY_TOOL_KEYS = {
  BASE: ["therapy-tools"],
  ALL: (therapyItemId: ItemId) => [...THERAPY_TOOL_KEYS.BASE, therapyItemId],
  CREATE: ["therapy-tools", "create"],
}

export const therapyTool = {
  all: (therapyItemId: ItemId, params: { start: string; end: string }) =>
    httpGet<(TherapyToolEntry | null)[]>({
      url: path`/apifo/therapy-tool/${therapyItemId}/all`,
      params: { params },
    }),
  create: (data: ToolAnswer) =>
    httpPost<TherapyToolEntry>({ url: "/apifo/therapy-tool", params: { data } }),
}

/** Weeks begin on Monday, in every language. */
export const getWeek = (date = localDate()) => {
  // day() is 0 on Sunday, so Sunday goes back (0 + 6) % 7 = 6 days, Monday 0 and Wednesday 2.
  const start = date.startOf("day").subtract((date.day() + 6) % 7, "day")
  return { start, end: start.add(6, "day").endOf("day") }
}

/** The answers of the current week. */
export const useGetAllTherapyToolData = (therapyItemId: ItemId) =>
  useAuthenticatedQuery({
    queryKey: THERAPY_TOOL_KEYS.ALL(therapyItemId),
    // The week is worked out at each fetch, so a refetch after Sunday night asks for the new one.
    queryFn: () => {
      const { start, end } = getWeek()
      return therapyTool.all(therapyItemId, { start: getDayText(start), end: getDayText(end) })
    },
    // Null entries are dropped for readers only. They stay in the cache, which is why
    // addToolAnswer reads entry?.id.
    select: ({ data }) => data.filter(entry => entry !== null),
  })

/** An answer that is known is changed, another one added; a list that isn't cached stays so. */
export const addToolAnswer = (
  answer: ApiResponse<(TherapyToolEntry | null)[]> | undefined,
  saved: TherapyToolEntry,
) => {
  if (!answer) return undefined
  const isKnown = answer.data.some(entry => entry?.id === saved.id)
  // Matches by id, not by day or slug. The saved fields win over the cached ones, and the entry
  // keeps its place.
  const data = isKnown
    ? answer.data.map(entry => (entry?.id === saved.id ? { ...entry, ...saved } : entry))
    : [...answer.data, saved]
  return { ...answer, data }
}

export const useCreateTherapyToolData = () =>
  useMutationCall({
    mutationKey: THERAPY_TOOL_KEYS.CREATE,
    mutationFn: therapyTool.create,
    meta: { failureMessage: "THERAPY.ERROR.DEFAULT.MESSAGE" },
    // The item's id comes from the variables, as the saved entry doesn't carry it.
    onSuccess: ({ data }, { therapyItemId }, _, { client }) => {
      client.setQueryData<ApiResponse<(TherapyToolEntry | null)[]>>(
        THERAPY_TOOL_KEYS.ALL(therapyItemId),
        answer => addToolAnswer(answer, data),
      )
    },
  })
