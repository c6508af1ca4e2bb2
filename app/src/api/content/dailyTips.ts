/*
 * Reads daily tips for the family, for one opened tip and for an earlier day, and shapes the
 * answers for the screens. Each hook builds its cache key from the day and its inputs, then calls
 * a reader, which sends the request and formats what comes back. Family tips arrive as a plain
 * list and are matched to members by position, so the children asked about and the children
 * matched have to be the same list.
 */
import { useMemo } from "react"

import { getBirthInformation, getDayText, localDate } from "@/domain/dates"
import { getAmenorrheaDaysFromEnd } from "@/domain/pregnancy"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"
import { defaultLocale } from "@/translations/i18n"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { customEndpoint, getOne, type ReaderContext, signedIn } from "./collections"
import { type DocumentId, toDocumentId } from "./contentDetails"
import type { DailyTipDocument } from "./contentDocuments"
import { formatAuthor, formatRecommendationPayloadToItems, getPopulated } from "./contentFormatters"
import { formatReadable } from "./emptyFields"
import { type getFamilyAgesQuery, useFamilyAgesQuery } from "./familyAges"

/** From its second birthday on a child gets an activity a week instead of a tip a day. */
export const getsWeeklyTips = ({ birthDay }: Kid) => getBirthInformation(birthDay).years >= 2

export const formatDailyTipPayloadToDailyTip = (tip: DailyTipDocument) => ({
  ...tip,
  audio: getPopulated(tip.audio),
  author: formatAuthor(tip.author),
  fromAuthor: formatAuthor(tip.fromAuthor),
})

export const formatDailyTipPayloadToDailyTipDetail = (tip: DailyTipDocument) => ({
  ...formatDailyTipPayloadToDailyTip(tip),
  recommendations: formatRecommendationPayloadToItems(tip.recommendations),
  featureRecommendations: tip.featureRecommendations ?? undefined,
})

export type DailyTip = ReturnType<typeof formatDailyTipPayloadToDailyTip>
export type DailyTipDetail = ReturnType<typeof formatDailyTipPayloadToDailyTipDetail>

export type FamilyDailyTip =
  | { type: "dt-pregnancy"; tip: DailyTip; pregnancy: Pregnancy }
  | { type: "dt-child"; tip: DailyTip; child: Kid }

interface PreviousTip {
  /** For a pregnancy the due day. */
  birthday: string
  p: "1" | ""
  /** Days back from today. */
  offset: number
}

export const DAILY_TIPS_QUERY_KEYS = {
  ALL: ["dailyTip"],
  // For the tips this text holds birthdays, not ages, and they read the same tomorrow; the day in
  // the key is what makes a new day ask for new tips.
  GET_FAMILY: (familyAges: string) => ["dailyTip", "family", getDayText(), familyAges],
  GET_DETAIL: (id: DocumentId) => ["dailyTip", "detail", getDayText(), id],
  // The offset counts back from today, so the same offset means another tip tomorrow and the day
  // belongs in this key too.
  GET_PREVIOUS: ({ birthday, p, offset }: PreviousTip) => [
    "dailyTip",
    "previous",
    getDayText(),
    birthday,
    p,
    offset,
  ],
}

const readOne = getOne<DailyTipDocument>("daily-tip")

/**
 * Days since birth, or for a pregnancy the days of amenorrhea worked out from the due day. The
 * offset is not taken off here: for a child born on 1 March, a call on 11 March with offset 3
 * sends d=10 and offset=3.
 */
const getElapsedDays = ({ birthday, p }: PreviousTip) =>
  p
    ? getAmenorrheaDaysFromEnd({ expectedEnd: birthday, locale: defaultLocale() })
    : localDate(getDayText()).diff(localDate(birthday), "days")

export const dailyTip = {
  getDetail: async (id: DocumentId, context: ReaderContext) =>
    formatDailyTipPayloadToDailyTipDetail(
      await readOne({ ...signedIn(context), id: toDocumentId("daily-tip", id) }),
    ),
  getFamily: async (familyAges: ReturnType<typeof getFamilyAgesQuery>, context: ReaderContext) => {
    const { data } = await customEndpoint<DailyTipDocument[]>({
      path: "/daily-tip/family",
      query: { familyAges: JSON.stringify(familyAges) },
      ...signedIn(context),
    })
    return formatReadable(data, formatDailyTipPayloadToDailyTip)
  },
  getFromOffset: async (previous: PreviousTip, context: ReaderContext) => {
    const { birthday: _, p, offset } = previous
    const { data: tip } = await customEndpoint<DailyTipDocument | null | "">({
      path: "/daily-tip/previous",
      query: { d: String(getElapsedDays(previous)), p, offset: String(offset) },
      ...signedIn(context),
    })
    // null and the empty text both count as no tip. They become null rather than undefined, which
    // React Query doesn't accept as the result of a query.
    return tip ? formatDailyTipPayloadToDailyTipDetail(tip) : null
  },
}

/** The service answers the pregnancy's tip first, then the children's in the order asked. */
export const formatFamilyDailyTip = (
  docs: readonly DailyTip[] = [],
  children: readonly Kid[] = [],
  pregnancy?: Pregnancy | EmptyRecord,
): FamilyDailyTip[] => {
  // With a pregnancy, answers [A, B, C] give A to it, B to the first child and C to the second;
  // without one, A goes to the first child.
  const expected = isPregnancy(pregnancy)
  const ofChildren = expected ? docs.slice(1) : docs
  // A member without a tip at its place gets no entry, so the result can be shorter than the
  // family.
  return [
    ...(expected && docs[0] ? [{ type: "dt-pregnancy", tip: docs[0], pregnancy } as const] : []),
    ...children.flatMap((child, at) =>
      ofChildren[at] ? [{ type: "dt-child", tip: ofChildren[at], child } as const] : [],
    ),
  ]
}

/** Today's tips, for the pregnancy and for each small child. */
export const useFamilyDailyTips = ({ enabled = true } = {}) => {
  const allChildren = useSelectCurrentChildren()
  const pregnancy = useSelectCurrentPregnancy()
  // Children from two years on are left out before the request is made. The same filtered list is
  // used below to match the answer; filtering only afterwards would shift the positions and hand a
  // child another one's tip.
  const children = useMemo(() => allChildren.filter(child => !getsWeeklyTips(child)), [allChildren])
  const [familyAges, queryText] = useFamilyAgesQuery(children, pregnancy, "weeks")
  const query = useAuthenticatedQuery({
    queryKey: DAILY_TIPS_QUERY_KEYS.GET_FAMILY(queryText),
    queryFn: context => dailyTip.getFamily(familyAges, context),
    enabled: enabled && (children.length > 0 || !!pregnancy.active),
  })
  const docs = query.data
  const data = useMemo(
    () => docs && formatFamilyDailyTip(docs, children, pregnancy),
    [docs, children, pregnancy],
  )
  return { ...query, data }
}

export const useDailyTipDetailQuery = (id: DocumentId = "", enabled = true) => {
  useRefreshEveryDay()
  return useAuthenticatedQuery({
    queryKey: DAILY_TIPS_QUERY_KEYS.GET_DETAIL(id),
    queryFn: context => dailyTip.getDetail(id, context),
    enabled: enabled && id !== "",
  })
}

interface PreviousDailyTip {
  /** For a pregnancy the due day. */
  birthday: string
  isPregnant?: boolean
  offset: number
  /**
   * Off by default, unlike the other hooks here: the caller has to ask for the read.
   */
  enabled?: boolean
}

/** The tip of an earlier day; null when there is none. */
export const useGetPreviousDtDetails = ({
  birthday,
  isPregnant,
  offset,
  enabled = false,
}: PreviousDailyTip) => {
  const previous: PreviousTip = { birthday, p: isPregnant ? "1" : "", offset }
  return useAuthenticatedQuery({
    queryKey: DAILY_TIPS_QUERY_KEYS.GET_PREVIOUS(previous),
    queryFn: context => dailyTip.getFromOffset(previous, context),
    enabled,
  })
}
