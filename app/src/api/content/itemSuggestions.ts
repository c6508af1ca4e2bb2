/*
 * Describes the equipment of a buying guide and prepares its documents for display. Categories are
 * read with their items and single items by id, and both ways end in the same item formatter, so a
 * list entry and a detail page have the same shape. Pictures, cover and age levels arrive as
 * relations that may not be populated; formatting resolves them and replaces missing lists with
 * empty ones.
 */
import type {
  AgeLevelDocument,
  FeatureRecommendationBlock,
  Media,
  RecommendationDocument,
  Relation,
  Relations,
} from "./contentDocuments"
import {
  flattenAgeLevels,
  formatEach,
  formatRecommendationPayloadToItems,
  getPopulated,
} from "./contentFormatters"
import { createLibrary } from "./createLibrary"

export const ItemSuggestionType = {
  ESSENTIAL: "essential",
  UP_TO_YOU: "upToYou",
  DANGEROUS: "dangerous",
} as const

/** The products that are recommended of an item, in the order in which they are shown. */
export const SELECTED_ITEM_TYPES = [
  "proSuggestion",
  "greenSuggestion",
  "economicSuggestion",
  "practicalSuggestion",
] as const
/**
 * Derived from the list above, so a new kind added there also extends the text and picture fields
 * below.
 */
export type SelectedItemType = (typeof SELECTED_ITEM_TYPES)[number]

type Text = string | null | undefined
/**
 * Combines each kind with three endings: proSuggestion, proSuggestionTitle and
 * proSuggestionShortTitle. Four kinds make twelve optional fields.
 */
type ChoiceTexts = Partial<Record<`${SelectedItemType}${"" | "Title" | "ShortTitle"}`, Text>>
/**
 * The picture type is a parameter because the same eight fields hold relations in the document and
 * resolved media after formatting.
 */
type ChoicePictures<Picture> = Partial<
  Record<`${SelectedItemType}${"Image" | "ImageCover"}`, Picture>
>

interface ItemFields extends ChoiceTexts {
  id: number
  name: string
  type?: string
  intro?: Text
}

interface ItemDocument extends ItemFields, ChoicePictures<Relation<Media>> {
  cover?: Relation<Media>
  age_levels?: Relations<AgeLevelDocument>
  qelTeamComment?: Text
  recommendations?: RecommendationDocument[] | null
  featureRecommendations?: FeatureRecommendationBlock[] | null
}

interface ItemCategoryDocument {
  id: number
  name?: string | null
  items?: Relations<ItemDocument>
}

/**
 * Builds the eight picture fields by name, two for each kind. Every key is present in the result,
 * with undefined where a picture isn't populated.
 */
const formatPictures = (item: ItemDocument): ChoicePictures<Media> =>
  Object.fromEntries(
    SELECTED_ITEM_TYPES.flatMap(type =>
      ([`${type}Image`, `${type}ImageCover`] as const).map(field => [
        field,
        getPopulated(item[field]),
      ]),
    ),
  )

const formatItemSuggestion = (item: ItemDocument) => {
  // The annotation hides the picture fields from the type only; the object still carries them.
  // formatPictures must therefore be spread after it, so that the resolved pictures replace the
  // raw relations. Without the annotation the result's type would still allow those relations.
  const fields: Omit<ItemDocument, keyof ChoicePictures<Media>> = item
  return {
    ...fields,
    ...formatPictures(item),
    cover: getPopulated(item.cover),
    age_levels: formatEach(item.age_levels, flattenAgeLevels) ?? [],
    recommendations: formatRecommendationPayloadToItems(item.recommendations),
  }
}

/**
 * A category without a name or items stays in the list, with "" and an empty array.
 */
const formatCategory = ({ id, name, items }: ItemCategoryDocument) => ({
  id,
  name: name ?? "",
  items: formatEach(items, formatItemSuggestion) ?? [],
})

export type ItemSuggestion = ReturnType<typeof formatItemSuggestion>
export type ItemSuggestionByCategory = ReturnType<typeof formatCategory>

/** The equipment of the buying guide, by what it is for. */
export const { useList: useItemSuggestionListByCategory, useDetail: useItemSuggestionDetails } =
  createLibrary({
    list: {
      queryKey: "ItemSuggestionList",
      collection: "item-category",
      query: { depth: 2, select: { order: true, items: true, name: true } },
      format: formatCategory,
    },
    detail: {
      queryKey: "ItemSuggestionDetails",
      collection: "item-suggestion",
      format: formatItemSuggestion,
    },
  })
