/*
 * Turns content documents, whose relations may be whole documents, bare ids or null, into shapes
 * where a relation is a document or absent. Small helpers test and unwrap relations; the
 * formatters of posts, guides and masterclasses build on them, and recommendations are sent to
 * those formatters by the name of their collection. Age levels and categories refer to each other,
 * so the nested formatters drop the reference back. Audio and masterclass recommendations in
 * weekly tips also depend on a remote switch that is read at each call. The exported types are
 * derived from what the formatters return.
 */
import { ContentType } from "@/domain/contentKinds"
import { remoteConfig } from "@/store/slices/remoteConfig"

import type {
  AgeLevelDocument,
  AuthorDocument,
  CategoryDocument,
  GuideDocument,
  MasterclassDocument,
  MasterclassExpertDocument,
  Media,
  PostDocument,
  ProgramDocument,
  RecommendationDocument,
  Relation,
  Relations,
  TrackDocument,
  TrackResourceDocument,
  WeeklyTipDocument,
  WeeklyTipTypeDocument,
} from "./contentDocuments"
import { formatReadable } from "./emptyFields"

/**
 * `typeof null` is "object" too, so the second test is needed to keep null out. Ids are numbers
 * and fail the first.
 */
const isPopulated = <Document extends object>(relation: Relation<Document>): relation is Document =>
  typeof relation === "object" && relation !== null

/**
 * Bare ids, null and undefined all become undefined, so callers have a single absent case to
 * handle.
 */
export const getPopulated = <Document extends object>(relation: Relation<Document>) =>
  isPopulated(relation) ? relation : undefined

/** The related documents that came whole, formatted; nothing when there is no list. */
export const formatEach = <Document extends object, Output>(
  relations: Relations<Document>,
  format: (document: Document) => Output,
) => (Array.isArray(relations) ? formatReadable(relations.filter(isPopulated), format) : undefined)

/**
 * An absent short description becomes an empty text, while an absent long one becomes undefined,
 * so the two need different checks.
 */
export const formatPayloadAuthorToAuthor = (author: AuthorDocument) => ({
  id: author.id,
  name: author.name,
  description: author.description ?? "",
  image: getPopulated(author.image),
  longDescription: author.longDescription ?? undefined,
})

/**
 * Removes `age_levels`, since this category already stands inside an age level. Keeping it would
 * carry the loop between the two types into the result.
 */
const formatNestedCategory = ({ age_levels: _, ...category }: CategoryDocument) => ({
  ...category,
  exploreIllustration: getPopulated(category.exploreIllustration),
})

/**
 * The counterpart for an age level inside a category: its `categories` are removed for the same
 * reason.
 */
const formatNestedAgeLevel = ({ categories: _, ...ageLevel }: AgeLevelDocument) => ({
  ...ageLevel,
  exploreIllustration: getPopulated(ageLevel.exploreIllustration),
  exploreCover: getPopulated(ageLevel.exploreCover),
})

export const formatAuthor = (author: Relation<AuthorDocument>) =>
  isPopulated(author) ? formatPayloadAuthorToAuthor(author) : undefined

/**
 * Replaces the `docs` wrapper with a plain list. With `docs: [{ id: 9 }, 10]` the categories
 * become the one for id 9; without `docs` they stay undefined.
 */
export const flattenAgeLevels = (ageLevel: AgeLevelDocument) => ({
  ...formatNestedAgeLevel(ageLevel),
  categories: formatEach(ageLevel.categories?.docs, formatNestedCategory),
})

export const flattenCategories = (category: CategoryDocument) => ({
  ...formatNestedCategory(category),
  age_levels: formatEach(category.age_levels, formatNestedAgeLevel),
})

/**
 * The spread comes first so that the formatted fields replace the raw ones; fields not named below
 * pass through as they came. The four lists fall back to `[]`, so they can be mapped without a
 * check.
 */
export const formatPostPayloadToArticle = (post: PostDocument) => ({
  ...post,
  age_levels: formatEach(post.age_levels, flattenAgeLevels) ?? [],
  sub_age_levels: formatEach(post.sub_age_levels, flattenAgeLevels) ?? [],
  authors: formatEach(post.authors, formatPayloadAuthorToAuthor) ?? [],
  categories: formatEach(post.categories, flattenCategories) ?? [],
  cover: getPopulated(post.cover),
})

/**
 * The cover becomes its address rather than a `Media` object, and `||` turns an empty address into
 * undefined as well. Categories stay undefined when there is no list, unlike the other lists here.
 */
export const formatGuidePayloadToGuide = (guide: GuideDocument) => ({
  ...guide,
  slug: guide.slug ?? "",
  age_levels: formatEach(guide.age_levels, flattenAgeLevels) ?? [],
  categories: formatEach(guide.categories, flattenCategories),
  theme: guide.theme ?? undefined,
  cover: getPopulated(guide.cover)?.url || undefined,
  authors: formatEach(guide.authors, formatPayloadAuthorToAuthor) ?? [],
  fromAuthors: formatEach(guide.fromAuthors, formatPayloadAuthorToAuthor) ?? [],
})

/**
 * A shallow copy: its relations are still raw and can hold bare ids, so check them before use.
 */
export const formatProgramPayloadToFolder = (program: ProgramDocument) => ({ ...program })

export const formatMasterclassExpertPayloadToMasterclassExpert = (
  expert: MasterclassExpertDocument,
) => ({ ...expert, photo: getPopulated(expert.photo) })

const formatExpert = (expert: MasterclassDocument["masterclass_expert"]) =>
  isPopulated(expert) ? formatMasterclassExpertPayloadToMasterclassExpert(expert) : undefined

/**
 * Leaves `categories` undefined when no list came. The detail formatter starts from this result
 * and replaces that field with a list that is always there.
 */
export const formatMasterclassPayloadToMasterclass = (masterclass: MasterclassDocument) => ({
  ...masterclass,
  age_levels: formatEach(masterclass.age_levels, flattenAgeLevels) ?? [],
  categories: formatEach(masterclass.categories, flattenCategories),
  masterclass_expert: formatExpert(masterclass.masterclass_expert),
})

/**
 * Ties each block type to the one field it needs, so a check of `blockType` is enough to read that
 * field.
 */
export type TrackResource =
  | { blockType: "track_resource_post_wrappers"; post: PostDocument }
  | { blockType: "track_resource_guide_wrappers"; guide: GuideDocument }
  | { blockType: "track_resource_texts"; content: string }

/**
 * Returns a list of one or none, so that `flatMap` drops the blocks that can't be shown. Each
 * result is built anew from the type and its field; other fields of the block are left behind.
 */
const formatResource = ({ blockType, ...block }: TrackResourceDocument): TrackResource[] => {
  const post = getPopulated(block.post)
  const guide = getPopulated(block.guide)
  // A bare id gives no post, and a null or empty slug fails the same test.
  if (blockType === "track_resource_post_wrappers") return post?.slug ? [{ blockType, post }] : []
  if (blockType === "track_resource_guide_wrappers")
    return guide?.slug ? [{ blockType, guide }] : []
  if (blockType === "track_resource_texts" && block.content)
    return [{ blockType, content: block.content }]
  // Reached by unknown block types and by texts without content. A new type needs a branch above
  // and a member in `TrackResource`.
  return []
}

export const formatPayloadTrackToDetail = (track: TrackDocument) => ({
  ...track,
  audio: getPopulated(track.audio),
  resources: (track.resources ?? []).flatMap(formatResource),
})

/**
 * `sort` works in place, but `filter` in `formatEach` has already made a new list, so the
 * document's own tracks keep their order. Tracks with orders 3 and 1 come out as 1, 3. Without a
 * list `tracks` stays undefined.
 */
export const formatMasterclassPayloadToMasterclassDetail = (masterclass: MasterclassDocument) => ({
  ...formatMasterclassPayloadToMasterclass(masterclass),
  categories: formatEach(masterclass.categories, flattenCategories) ?? [],
  tracks: formatEach(masterclass.tracks, formatPayloadTrackToDetail)?.sort(
    (one, other) => one.order - other.order,
  ),
})

/**
 * Taken from the formatter's return value, as are the types below: changing what a formatter
 * returns changes the type for all its users.
 */
export type ContentAuthor = ReturnType<typeof formatPayloadAuthorToAuthor>
export type AgeLevel = ReturnType<typeof flattenAgeLevels>
export type ContentCategory = ReturnType<typeof flattenCategories>
export type Article = ReturnType<typeof formatPostPayloadToArticle>
export type Guide = ReturnType<typeof formatGuidePayloadToGuide>
export type Folder = ReturnType<typeof formatProgramPayloadToFolder>
export type MasterclassExpert = ReturnType<typeof formatMasterclassExpertPayloadToMasterclassExpert>
export type Masterclass = ReturnType<typeof formatMasterclassPayloadToMasterclass>
export type TrackDetail = ReturnType<typeof formatPayloadTrackToDetail>
export type MasterclassDetail = ReturnType<typeof formatMasterclassPayloadToMasterclassDetail>

/**
 * Programs are carried as raw documents, while the other three kinds hold formatted values.
 */
export type RecommendationItem =
  | { relationTo: "post"; value: Article }
  | { relationTo: "guide"; value: Guide }
  | { relationTo: "program"; value: ProgramDocument }
  | { relationTo: "masterclass"; value: Masterclass }

/** The collection that a recommendation names says which kind of document it holds. */
const formatRecommendation = ({ relationTo, value }: RecommendationDocument) => {
  // A bare id can't be shown, whatever collection it belongs to.
  if (!isPopulated(value)) return []
  // The entries are functions so that just the matching formatter runs. Plain values would send
  // the document through every formatter, whatever its kind.
  const items: Record<string, () => RecommendationItem> = {
    post: () => ({
      relationTo: "post",
      value: formatPostPayloadToArticle(value as PostDocument),
    }),
    guide: () => ({
      relationTo: "guide",
      value: formatGuidePayloadToGuide(value as GuideDocument),
    }),
    program: () => ({ relationTo: "program", value: value as ProgramDocument }),
    masterclass: () => ({
      relationTo: "masterclass",
      value: formatMasterclassPayloadToMasterclass(value as MasterclassDocument),
    }),
  }
  // A name without an entry, such as "video", gives an empty list, which `flatMap` then removes.
  return relationTo in items ? [items[relationTo]()] : []
}

export const formatRecommendationPayloadToItems = (
  recommendations?: RecommendationDocument[] | null,
): RecommendationItem[] => (recommendations ?? []).flatMap(formatRecommendation)

/**
 * Nothing is kept between calls, so a changed switch counts from the next formatting on; results
 * made earlier stay as they are.
 */
const isAudioEnabled = () => remoteConfig().getValue("contentAudioEnable").asBoolean()

/**
 * Answers null both when there is no audio and when audio is switched off, so callers can't tell
 * the two apart.
 */
export const audioFormatting = (audio?: Media | null) => (audio && isAudioEnabled() ? audio : null)

/** Masterclasses are audio content. */
export const recommendationsFormatting = (items: RecommendationItem[] = []) =>
  isAudioEnabled() ? items : items.filter(({ relationTo }) => relationTo !== "masterclass")

const formatTipType = (type: Relation<WeeklyTipTypeDocument>) =>
  isPopulated(type) ? { ...type, illustration: getPopulated(type.illustration) ?? null } : null

/**
 * Lists its fields one by one instead of spreading the tip, so a new field of the document has to
 * be added here to get through. Missing relations become null rather than undefined, and `type`
 * marks the item's kind.
 */
export const formatWeeklyTipPayload = (tip: WeeklyTipDocument) => ({
  id: tip.id,
  title: tip.title,
  weekNumber: tip.weekNumber,
  updatedAt: tip.updatedAt,
  content: tip.content ?? "",
  source: tip.source ?? null,
  weeklyTipType: formatTipType(tip.weeklyTipType),
  type: ContentType.weeklyTip,
  audio: audioFormatting(getPopulated(tip.audio)),
  author: formatAuthor(tip.author) ?? null,
  fromAuthor: formatAuthor(tip.fromAuthor) ?? null,
})

export const formatWeeklyTipDetailPayload = (tip: WeeklyTipDocument) => {
  // The detail is the list item with more fields, and `thumbnail` is the same object as
  // `weeklyTipType`, not a copy.
  const item = formatWeeklyTipPayload(tip)
  return {
    ...item,
    recommendations: recommendationsFormatting(
      formatRecommendationPayloadToItems(tip.recommendations),
    ),
    featureRecommendations: tip.featureRecommendations ?? [],
    thumbnail: item.weeklyTipType,
  }
}

export type WeeklyTipItem = ReturnType<typeof formatWeeklyTipPayload>
export type WeeklyTipDetail = ReturnType<typeof formatWeeklyTipDetailPayload>
