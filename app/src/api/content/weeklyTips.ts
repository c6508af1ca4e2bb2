/*
 * Reads weekly tips by the week of a child's life and pairs them with the children. Birth days
 * become week numbers through computeWeeklyTipWeekNumber, both when tips are asked for and when
 * categorizeWeeklyTips matches the answer, so the two sides have to count alike. The week depends
 * on today, which is why the family and earlier-week keys contain the day.
 */
import { useMemo } from "react"

import { getDayText, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { getMany, getOne, type ReaderContext } from "./collections"
import { type DocumentId, toDocumentId } from "./contentDetails"
import type { WeeklyTipDocument } from "./contentDocuments"
import {
  formatWeeklyTipDetailPayload,
  formatWeeklyTipPayload,
  type WeeklyTipItem,
} from "./contentFormatters"
import { getsWeeklyTips } from "./dailyTips"
import { formatReadable } from "./emptyFields"
import { useFamilyAgesQuery } from "./familyAges"

interface EarlierWeek {
  /** The child's birth day. */
  d: string
  /** Weeks back from this one. */
  offset: number
}

export const WEEKLY_TIPS_QUERY_KEYS = {
  // With the day in the key, tips cached yesterday aren't shown today, when a child may have
  // entered its next week.
  GET_FAMILY: (familyAges: string) => ["weeklyTips", "family", familyAges, getDayText()],
  // No day here: a document chosen by its id doesn't depend on the date.
  GET_DETAIL: (id: DocumentId) => ["weeklyTips", "detail", id],
  GET_PREVIOUS: ({ d, offset }: EarlierWeek) => ["weeklyTips", "previous", getDayText(), d, offset],
}

/** The last week of a child's first year: tips begin with the one after it. */
const FIRST_YEAR = 52

export const computeWeeklyTipWeekNumber = (birthDay: string, offset = 0) => {
  const week = localDate(getDayText()).subtract(offset, "weeks").diff(localDate(birthDay), "weeks")
  // The result is never below 53. Born 60 weeks ago gives 61; with an offset of 10 the difference
  // is 50, which is raised to 52 and gives 53.
  return 1 + Math.max(week, FIRST_YEAR)
}

const PAGE = { page: 1, limit: 1000 }
const readOne = getOne<WeeklyTipDocument>("weekly-tip", { depth: 3 })
const readMany = getMany<WeeklyTipDocument>("weekly-tip", { all: false })

export const weeklyTip = {
  getDetail: async (id: DocumentId, { token, signal }: ReaderContext) => ({
    data: formatWeeklyTipDetailPayload(
      await readOne({ token, signal, id: toDocumentId("weekly-tip", id) }),
    ),
  }),
  getFamily: async (birthDays: readonly string[], { token, signal }: ReaderContext) => {
    // Without birth days there is no week to ask for, so no request is made.
    if (!birthDays.length) return { data: [] }
    // The arrow function matters: passed directly to map, computeWeeklyTipWeekNumber would take
    // the index as its offset, and the second child would get the week before its own.
    const weeks = birthDays.map(birthDay => computeWeeklyTipWeekNumber(birthDay))
    const params = { ...PAGE, depth: 2, where: { weekNumber: { in: weeks } } }
    const { docs } = await readMany({ token, signal, params })
    return { data: formatReadable(docs.filter(Boolean), formatWeeklyTipPayload) }
  },
  getFromOffset: async ({ d, offset }: EarlierWeek, { token, signal }: ReaderContext) => {
    const where = { weekNumber: { equals: computeWeeklyTipWeekNumber(d, offset) } }
    const { docs } = await readMany({ token, signal, params: { ...PAGE, depth: 3, where } })
    // If several documents carry the week number, the first one is taken.
    return { data: docs[0] ? formatWeeklyTipDetailPayload(docs[0]) : null }
  },
}

export interface FamilyWeeklyTip {
  child: Kid
  tip: WeeklyTipItem
}

/** Gives each child the tip of its week; two children of one week share it. */
export const categorizeWeeklyTips = (
  tips: readonly (WeeklyTipItem | undefined)[],
  children: readonly Kid[],
): FamilyWeeklyTip[] => {
  // One tip with a week number is enough to match all of them by week; those without one are then
  // given to nobody.
  const hasWeeks = tips.some(tip => tip?.weekNumber)
  return children.flatMap((child, at) => {
    const week = computeWeeklyTipWeekNumber(child.birthDay)
    // Without weeks only the order tells whose tip it is.
    const tip = hasWeeks ? tips.find(item => item?.weekNumber === week) : tips[at]
    // A child without a tip is left out, so the result can be shorter than the list of children
    // and its positions don't correspond to theirs.
    return tip ? [{ child, tip }] : []
  })
}

/** This week's activities, for each child that is old enough. */
export const useFamilyWeeklyTips = ({ enabled = true } = {}) => {
  const allChildren = useSelectCurrentChildren()
  // Keeps the same array between renders; a new one each time would make the memo of the result
  // below run on every render.
  const children = useMemo(() => allChildren.filter(getsWeeklyTips), [allChildren])
  const [, queryText] = useFamilyAgesQuery(children, undefined, "weeks")
  const isOn = remoteConfig().getValue("weeklyTipEnable").asBoolean()
  const query = useAuthenticatedQuery({
    queryKey: WEEKLY_TIPS_QUERY_KEYS.GET_FAMILY(queryText),
    queryFn: context =>
      weeklyTip.getFamily(
        children.map(({ birthDay }) => birthDay),
        context,
      ),
    enabled: enabled && isOn && children.length > 0,
  })
  const tips = query.data?.data
  // Stays undefined until an answer is there, which differs from an empty list, where no child has
  // a tip.
  const data = useMemo(() => tips && categorizeWeeklyTips(tips, children), [tips, children])
  return { ...query, data }
}

export const useWeeklyTipDetail = (id: DocumentId = "", enabled = true) =>
  useAuthenticatedQuery({
    queryKey: WEEKLY_TIPS_QUERY_KEYS.GET_DETAIL(id),
    queryFn: context => weeklyTip.getDetail(id, context),
    select: ({ data }) => data,
    enabled: enabled && id !== "",
  })

/** The activity of an earlier week; null when there is none. */
export const usePreviousWeeklyTip = ({
  birthDay,
  offset,
  enabled = false,
}: {
  birthDay: string
  offset: number
  enabled?: boolean
}) => {
  // A new object on each render does no harm: the key takes its two values, and keys are compared
  // by content.
  const week = { d: birthDay, offset }
  return useAuthenticatedQuery({
    queryKey: WEEKLY_TIPS_QUERY_KEYS.GET_PREVIOUS(week),
    queryFn: context => weeklyTip.getFromOffset(week, context),
    select: ({ data }) => data,
    enabled,
  })
}
