/*
 * Fetches the contents chosen for a family and turns them into one flat list of cards, each tagged
 * with whom it is for. The hook picks the current children and pregnancy, asks by their ages and
 * hands the answer to formatRes, which looks up each child's part by id. An answer can also be a
 * single selection for the whole family, whose cards carry no member.
 */
import { useMemo } from "react"

import { getBirthInformation } from "@/domain/dates"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import {
  useIsAfterLoss,
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"

import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { customEndpoint, type ReaderContext, signedIn } from "./collections"
import { type ContentCardData, formatRecommendations } from "./contentCards"
import type {
  GuideDocument,
  MasterclassDocument,
  PostDocument,
  ProgramDocument,
} from "./contentDocuments"
import { formatRecommendationPayloadToItems, recommendationsFormatting } from "./contentFormatters"
import { useFamilyAgesQuery } from "./familyAges"

interface MemberSelection {
  posts?: PostDocument[] | null
  guides?: GuideDocument[] | null
  program?: ProgramDocument | null
  masterclass?: MasterclassDocument | null
}

/** What the editors chose for each member, or for the family as a whole. */
export type FamilySelection =
  | { pregnancy?: MemberSelection | null; children?: Record<string, MemberSelection | null> | null }
  | MemberSelection

export type FamilySelectionItem = { content: ContentCardData } & (
  | { type: "selected-pregnancy"; pregnancy: Pregnancy }
  | { type: "selected-child"; child: Kid }
  | { type: "selected-fallback" }
)

/** Older children are no longer selected for. */
const MAX_MONTHS = 6 * 12

export const SELECTED_QUERY_KEYS = { get: (familyAges: string) => ["selectedList", familyAges] }

export const selectedFamily = {
  // Takes the ages first and returns the function that serves as queryFn. Each member is sent as
  // its own JSON text; a family without members sends no familyAges at all.
  get: (familyAges: readonly object[]) => async (context: ReaderContext) => {
    const { data } = await customEndpoint<FamilySelection | null | "">({
      ...signedIn(context),
      path: "/selected/family",
      query: familyAges.length
        ? { familyAges: familyAges.map(member => JSON.stringify(member)) }
        : {},
    })
    return data || null
  },
}

/** Articles, guides, the folder, then the masterclass. */
const formatSelection = (selection?: MemberSelection | null) => {
  const { posts, guides, program, masterclass } = selection ?? {}
  // Wraps each document with its kind, the shape that the shared formatters read. The last two
  // entries are there even when nothing was chosen, with null or undefined as value.
  const documents = [
    ...(posts ?? []).map(value => ({ relationTo: "post", value })),
    ...(guides ?? []).map(value => ({ relationTo: "guide", value })),
    { relationTo: "program", value: program },
    { relationTo: "masterclass", value: masterclass },
  ]
  return formatRecommendations(
    recommendationsFormatting(formatRecommendationPayloadToItems(documents)),
  )
}

/**
 * Compares birthdays as text, which needs the year first: 2025-05-05 comes before 2024-01-01.
 * Equal days, as with twins, go by the lower id.
 */
const fromYoungest = (one: Kid, other: Kid) =>
  other.birthDay.localeCompare(one.birthDay) || one.id - other.id

/** The pregnancy's contents, the children's from the youngest on, or the family's. */
export const formatRes = (
  answer: FamilySelection,
  children: readonly Kid[],
  pregnancy: Pregnancy | EmptyRecord,
): FamilySelectionItem[] => {
  // The keys tell the two shapes apart, not their values: { children: null } still counts as an
  // answer by member and gives the children no items.
  if (!("pregnancy" in answer || "children" in answer))
    return formatSelection(answer as MemberSelection).map(content => ({
      type: "selected-fallback",
      content,
    }))
  const forPregnancy = isPregnancy(pregnancy)
    ? formatSelection(answer.pregnancy).map(content => ({
        type: "selected-pregnancy" as const,
        pregnancy,
        content,
      }))
    : []
  // Sorts a copy, because sort works in place and the list belongs to the caller. A child without
  // a part in the answer adds nothing.
  const forChildren = [...children].sort(fromYoungest).flatMap(child =>
    formatSelection(answer.children?.[child.id]).map(content => ({
      type: "selected-child" as const,
      child,
      content,
    })),
  )
  return [...forPregnancy, ...forChildren]
}

/** What the editors chose for the family now. */
export const useSelectedQuery = ({ enabled = true } = {}) => {
  const allChildren = useSelectCurrentChildren()
  const pregnancy = useSelectCurrentPregnancy()
  // A child of 71 months stays, one of 72 is left out.
  const children = useMemo(
    () =>
      allChildren.filter(({ birthDay }) => getBirthInformation(birthDay).totalMonths < MAX_MONTHS),
    [allChildren],
  )
  const [familyAges, queryText] = useFamilyAgesQuery(children, pregnancy, "months")
  const query = useAuthenticatedQuery({
    queryKey: SELECTED_QUERY_KEYS.get(queryText),
    queryFn: selectedFamily.get(familyAges),
    enabled,
  })
  const answer = query.data
  const isAfterLoss = useIsAfterLoss()
  const data = useMemo(() => {
    // Stays undefined both while loading and when the service had nothing, so data alone can't
    // tell the two apart.
    const items = answer ? formatRes(answer, children, pregnancy) : undefined
    // What is for everybody tells of births.
    return isAfterLoss ? items?.filter(({ type }) => type !== "selected-fallback") : items
  }, [answer, children, pregnancy, isAfterLoss])
  return { ...query, data }
}
