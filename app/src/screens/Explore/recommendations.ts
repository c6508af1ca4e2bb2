import type { ContentCardData } from "@/api/content/contentCards"
import type { ContentCategory } from "@/api/content/contentFormatters"
import type { FoundItem } from "@/api/content/explorerSearch"
import type { Persona } from "@/api/content/personas"
import { type ContentHit, formatHit } from "@/api/content/searchHits"
import type { ViewedContent } from "@/api/content/viewedRecords"
import { viewedGroupFromContentType } from "@/domain/contentKinds"

/** The fields of a search hit that recommendations need. */
export interface RecommendedHit extends ContentHit {
  ageLevelIds?: number[]
  /** Months of a child's age, or of pregnancy, that the item is meant for. */
  subAgeMonth?: number[]
}

type RecommendedItem = ContentCardData & Pick<RecommendedHit, "subAgeMonth">

interface Candidates {
  hits: readonly FoundItem<RecommendedHit>[]
  ageLevels: readonly number[]
  /** Without it, all collections are included. */
  collections?: readonly string[]
  categories?: readonly number[]
  orderedCategories: readonly ContentCategory[]
}

const share = <Value>(some: readonly Value[] = [], others: readonly Value[]) =>
  some.some(value => others.includes(value))

export const getRecommendationsForAgeLevel = ({
  hits,
  ageLevels,
  collections,
  categories,
  orderedCategories,
}: Candidates): RecommendedItem[] =>
  hits
    .filter(
      ({ item, indexUid }) =>
        share(item.ageLevelIds, ageLevels) &&
        (!collections || collections.includes(indexUid)) &&
        (!categories || share(item.categoryIds, categories)),
    )
    .map(({ item, indexUid }) => ({
      ...formatHit(indexUid, item, orderedCategories),
      subAgeMonth: item.subAgeMonth,
    }))

const HIGHLIGHTS = 3

/** Picks three items, of different kinds if possible. */
export const sliceWithMultipleContentTypes = <Item extends Pick<ContentCardData, "type">>(
  items: readonly Item[],
) => {
  const kinds = [...new Set(items.map(({ type }) => type))]
  const byKind = kinds.map(kind => items.filter(({ type }) => type === kind))
  const sweeps = Array.from({ length: HIGHLIGHTS }, (_, place) =>
    byKind.flatMap(list => list.slice(place, place + 1)),
  )
  return sweeps.flat().slice(0, HIGHLIGHTS)
}

/** Whether an item was seen. A masterclass counts once it is started; folders never do. */
const isSeen = ({ type, id }: ContentCardData, trackers: ViewedContent) => {
  const group = viewedGroupFromContentType[type]
  return !!group && !!trackers[group]?.[id]
}

/** The number of recommendations and those to show: first unread ones for exactly this age. */
export const formatRecommendations = ({
  trackers,
  subAges,
  ...wanted
}: Candidates & { trackers: ViewedContent; subAges?: readonly number[] }) => {
  const candidates = getRecommendationsForAgeLevel(wanted)
  const isForNow = ({ subAgeMonth }: RecommendedItem) => !subAges || share(subAgeMonth, subAges)
  const hasItemForNow = candidates.some(isForNow)
  const isFirst = (item: RecommendedItem) =>
    hasItemForNow && (item.type === "video" || isForNow(item))

  const unseen = candidates.filter(item => !isSeen(item, trackers))
  const first = unseen.filter(isFirst)
  const second = unseen.filter(item => !isFirst(item))
  const seen = candidates.filter(item => isSeen(item, trackers))
  const tiers = [first, [...first, ...second], [...first, ...second, ...seen]]
  const enough = tiers.find(tier => tier.length >= HIGHLIGHTS) ?? tiers[2]
  return { count: candidates.length, highlights: sliceWithMultipleContentTypes(enough) }
}

/** What is recommended for one member of the family. */
export interface RecommendationSummary {
  count: number
  highlights: ContentCardData[]
  persona: Persona
  /** Undefined for the pregnancy. */
  childId?: number
}

type Library = Pick<Candidates, "hits" | "orderedCategories"> & { trackers: ViewedContent }

export const summarizeRecommendations = (
  personas: readonly Persona[],
  library: Library,
): RecommendationSummary[] =>
  personas.flatMap(persona =>
    persona.subAges.map((subAge, place) => ({
      ...formatRecommendations({ ...library, ageLevels: [persona.id], subAges: [subAge] }),
      persona,
      childId: persona.kids.at(place),
    })),
  )
