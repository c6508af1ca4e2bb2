/*
 * Turns hits of the search indexes into the cards that the app shows. The index name picks a
 * formatter from a table, and each formatter adds the fields of its kind to a shared base. Posts,
 * guides, masterclasses, folders and videos also carry the title with the found words marked; the
 * tips don't. The categories are passed to every formatter, but only posts use them, to resolve
 * their category ids.
 */
import { ContentType, ExploreIndex } from "@/domain/contentKinds"

import type { CardAuthor, ContentCardData } from "./contentCards"
import type { ContentCategory } from "./contentFormatters"

/** What the search service keeps of an item; each index has some of these fields. */
export interface ContentHit {
  entryId: number
  title: string
  /** Holds the title with "**" around the words that were found. */
  _formatted?: { title?: string }
  slug?: string
  url?: string
  cover?: string
  coverThumbnailUrl?: string
  thumbnail?: string
  expertImageThumbnailUrl?: string
  weeklyTipIllustrationThumbnailUrl?: string
  masterclass_expert?: { id: number; name: string }
  type?: string
  theme?: string
  readingTime?: string
  totalTime?: string
  categoryIds?: number[]
  authorNames?: string[] | null
  authorImages?: (string | null)[] | null
}

/** The authors who have a name and a picture: both stand at the same place of two lists. */
export const getAuthors = ({ authorNames, authorImages }: ContentHit): CardAuthor[] =>
  (authorNames ?? []).flatMap((name, id) => {
    // The id is the author's place in the original list, so it may skip numbers: with the names A,
    // B, C and no picture for B, the ids are 0 and 2.
    const url = authorImages?.[id]
    return name && url ? [{ id, name, image: { url }, description: "" }] : []
  })

const formatCommon = ({ entryId, title, readingTime }: ContentHit) => ({
  id: entryId,
  title,
  readingTime,
})

const formatFound = (hit: ContentHit) => ({
  ...formatCommon(hit),
  withSearchTitle: hit._formatted?.title,
})

/**
 * Category ids that aren't among the given categories are left out of the resolved list but stay
 * in categoryIds. A hit without ids has no resolved list either.
 */
export const formatPost = (
  hit: ContentHit,
  categories: readonly ContentCategory[],
): ContentCardData => ({
  ...formatFound(hit),
  type: ContentType.article,
  slug: hit.slug,
  thumbnail: hit.coverThumbnailUrl,
  authors: getAuthors(hit),
  categoryIds: hit.categoryIds,
  categories: hit.categoryIds?.flatMap(id => categories.find(category => category.id === id) ?? []),
})

export const formatGuide = (hit: ContentHit): ContentCardData => ({
  ...formatFound(hit),
  type: ContentType.guide,
  slug: hit.slug,
  thumbnail: hit.cover ?? "",
  theme: hit.theme,
  authors: getAuthors(hit),
})

/**
 * The expert is shown as the only author, and only with a picture; a missing id or name is then
 * filled with 0 or "". The total time stands after the spread, because it has to replace the
 * reading time of the shared base.
 */
export const formatMasterclass = (hit: ContentHit): ContentCardData => {
  const { expertImageThumbnailUrl: url, masterclass_expert: expert } = hit
  return {
    ...formatFound(hit),
    type: ContentType.masterclass,
    thumbnail: url ?? "",
    authors: url
      ? [{ id: expert?.id ?? 0, name: expert?.name ?? "", image: { url }, description: "" }]
      : undefined,
    readingTime: hit.totalTime,
  }
}

export const formatFolder = (hit: ContentHit): ContentCardData => ({
  ...formatFound(hit),
  type: ContentType.folder,
  thumbnail: hit.cover,
})

export const formatVideo = (hit: ContentHit): ContentCardData => ({
  ...formatFound(hit),
  type: ContentType.video,
  url: hit.url,
  thumbnail: hit.cover,
  readingTime: hit.totalTime,
})

export const formatDailyTip = (hit: ContentHit): ContentCardData => ({
  ...formatCommon(hit),
  type: ContentType.dailyTip,
})

export const formatFertiTip = (hit: ContentHit): ContentCardData => ({
  ...formatCommon(hit),
  type: ContentType.fertiTip,
  thumbnail: hit.thumbnail,
  authors: getAuthors(hit),
})

/**
 * The thumbnail is an object here, with the tip's type next to the picture, where the other kinds
 * give a plain address.
 */
export const formatWeeklyTip = (hit: ContentHit): ContentCardData => ({
  ...formatCommon(hit),
  type: ContentType.weeklyTip,
  thumbnail: { image: hit.weeklyTipIllustrationThumbnailUrl, type: hit.type },
})

const FORMATTERS = {
  [ExploreIndex.Posts]: formatPost,
  [ExploreIndex.Guides]: formatGuide,
  [ExploreIndex.Masterclasses]: formatMasterclass,
  [ExploreIndex.Programs]: formatFolder,
  [ExploreIndex.PartnerVideos]: formatVideo,
  [ExploreIndex.DailyTips]: formatDailyTip,
  [ExploreIndex.FertiTips]: formatFertiTip,
  [ExploreIndex.WeeklyTips]: formatWeeklyTip,
}

/** The card of a found item, whatever its kind. */
export const formatHit = (
  index: string,
  hit: ContentHit,
  categories: readonly ContentCategory[],
): ContentCardData => {
  // The name must come without its language suffix, as the table has bare names only. A name that
  // isn't in the table gets the weekly tip's card instead of an error.
  const format = FORMATTERS[index as ExploreIndex] ?? formatWeeklyTip
  return format(hit, categories)
}
