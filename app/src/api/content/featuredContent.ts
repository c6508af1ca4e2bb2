/*
 * Fetches what is put forward for a family and reduces it to items that lead to readable content.
 * The current children, one for each age in months, and the pregnancy are turned into a text that
 * serves both as the query key and, parsed back, as the parameters of the request. The answer is
 * formatted before it is cached; items about pregnancy are taken out afterwards, on selection,
 * when the user is in the time after a loss.
 */
import { useMemo } from "react"

import { getBirthInformation } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import {
  useIsAfterLoss,
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { customEndpoint, type ReaderContext } from "./collections"
import { type ContentCardData, formatRecommendations } from "./contentCards"
import type { Media, RecommendationDocument, Relation } from "./contentDocuments"
import {
  formatRecommendationPayloadToItems,
  getPopulated,
  recommendationsFormatting,
} from "./contentFormatters"
import { useFamilyAgesQuery } from "./familyAges"

interface FeaturedDocument {
  id: number
  /** "pregnancy" or "child": whom it is meant for. */
  type: string
  title?: string | null
  weekNumber?: number | null
  cover?: Relation<Media>
  content?: RecommendationDocument[] | null
}

export const FEATURED_CONTENT_QUERY_KEYS = {
  ALL: ["featuredContent"],
  // The family is part of the key, so a child who reaches another week gets a request of its own.
  GET: (familyAges: string) => ["featuredContent", "get", familyAges],
}

/** The members of the family, as the text of `getFamilyAgesParams` holds them. */
export const parseFamilyAgesFromParams = (text = "") =>
  new URLSearchParams(text).getAll("familyAges[]")

/**
 * Undefined when there is no first entry or when it can't be shown; the list below then drops the
 * whole item.
 */
const formatContent = (content?: RecommendationDocument[] | null): ContentCardData | undefined =>
  formatRecommendations(
    // Only the first counts.
    recommendationsFormatting(formatRecommendationPayloadToItems(content?.slice(0, 1))),
  )[0]

/**
 * Uses flatMap to filter and convert in one pass: an item without readable content yields an empty
 * array and disappears. A missing cover becomes an empty url, so callers can read cover.url
 * without a check.
 */
export const formatFeaturedContentListPayload = ({ data }: { data: FeaturedDocument[] }) =>
  data.flatMap(item => {
    const content = formatContent(item.content)
    const cover = getPopulated(item.cover)
    return content
      ? [
          {
            ...item,
            title: item.title ?? "",
            weekNumber: item.weekNumber ?? null,
            cover: cover ? { id: cover.id, url: cover.url ?? "" } : { url: "" },
            content,
          },
        ]
      : []
  })

export type FeaturedContent = ReturnType<typeof formatFeaturedContentListPayload>[number]

export const featuredContent = {
  get: async (familyAges: string, { token, signal }: ReaderContext) => {
    // The text is taken apart again so that the members travel as a list; a family without members
    // sends no parameter.
    const members = parseFamilyAgesFromParams(familyAges)
    const { data } = await customEndpoint<FeaturedDocument[] | FeaturedDocument | null | "">({
      path: "/featured-content/family",
      query: members.length ? { familyAges: members } : {},
      token,
      signal,
    })
    // The endpoint may answer with a list, a single document or nothing. [data].flat() makes a
    // list of the first two, and null or "" ends as an empty one.
    return formatFeaturedContentListPayload({ data: data ? [data].flat() : [] })
  },
}

/** Keeps one child of each age. */
const dropSameAges = (children: readonly Kid[]) => {
  const months = children.map(({ birthDay }) => getBirthInformation(birthDay).totalMonths)
  // Keeps a child if it is the first with its months: for months 5, 5 and 30 the first places are
  // 0, 0 and 2, so the children at 0 and 2 stay.
  return children.filter((_child, place) => months.indexOf(months[place]) === place)
}

/**
 * Runs on the cached list, so nothing has to be fetched again when the user's situation changes.
 */
const dropPregnancies = (contents: FeaturedContent[]) =>
  contents.filter(({ type }) => type !== "pregnancy")

/** What the editors put forward for the family now. */
export const useFeaturedContent = ({ enabled = true } = {}) => {
  const children = useSelectCurrentChildren()
  // Children of the same age in months count once, even if they are some weeks apart.
  const kidList = useMemo(() => dropSameAges(children), [children])
  const [, familyAges] = useFamilyAgesQuery(kidList, useSelectCurrentPregnancy(), "weeks")
  return useAuthenticatedQuery({
    queryKey: FEATURED_CONTENT_QUERY_KEYS.GET(familyAges),
    queryFn: context => featuredContent.get(familyAges, context),
    enabled,
    select: useIsAfterLoss() ? dropPregnancies : undefined,
  })
}
