/*
 * Brings recipes from two sources into one shape: documents of the content service, for the list
 * and the detail, and hits of the search index. Formatters fill the gaps of both, so that screens
 * get texts instead of null and only known types and seasons. The detail formatter builds on the
 * list formatter, and its result is what the view tracker takes to report an opened recipe.
 */
import { useEffect } from "react"

import { useLocale } from "@/store/localeHooks"

import { useMutationCall } from "../http/authenticatedQuery"
import { contentServer } from "./contentClients"
import type {
  FeatureRecommendationBlock,
  Media,
  RecommendationDocument,
  Relation,
  Relations,
} from "./contentDocuments"
import { formatEach, formatRecommendationPayloadToItems, getPopulated } from "./contentFormatters"
import { searchRecipes } from "./contentSearch"
import { createLibrary } from "./createLibrary"
import { formatReadable } from "./emptyFields"
import { useIndexSearch } from "./useIndexSearch"

export const RECIPE_TYPE = {
  SAVORY: "savory",
  SWEET: "sweet",
  FINGER_FOOD: "fingerFood",
} as const
export type RecipeType = (typeof RECIPE_TYPE)[keyof typeof RECIPE_TYPE]

export const RECIPE_SEASON = {
  ALL: "all",
  SPRING_SUMMER: "springSummer",
  AUTUMN_WINTER: "autumnWinter",
} as const
export type RecipeSeason = (typeof RECIPE_SEASON)[keyof typeof RECIPE_SEASON]

interface FoodRestriction {
  id: number
  name: string
}

interface RecipeDocument {
  id: number
  title?: string | null
  ageMin: number
  ageDisplay?: string | null
  type?: string | null
  season?: string | null
  duration?: string | null
  cover?: Relation<Media>
  photo?: Relation<Media>
  foodRestrictions?: Relations<{ id: number; name?: string | null }>
}

interface RecipeDetailDocument extends RecipeDocument {
  ingredients?: unknown
  instructions?: unknown
  proTip?: unknown
  family?: unknown
  recommendations?: RecommendationDocument[] | null
  featureRecommendations?: FeatureRecommendationBlock[] | null
}

/**
 * Narrows an unchecked value to one of the known ones. A type of "sweet" stays, while null or an
 * unknown "soup" becomes the given fallback, "fingerFood" for types.
 */
const choose = <Value extends string>(
  known: Record<string, Value>,
  value: unknown,
  other: Value,
): Value => Object.values(known).find(each => each === value) ?? other

/**
 * The spread has to come first, or the raw nullable fields would overwrite the formatted ones. A
 * missing season counts as "all", and missing restrictions become an empty list.
 */
export const formatRecipePayloadToRecipe = (recipe: RecipeDocument) => ({
  ...recipe,
  title: recipe.title ?? "",
  ageDisplay: recipe.ageDisplay ?? "",
  type: choose(RECIPE_TYPE, recipe.type, RECIPE_TYPE.FINGER_FOOD),
  season: choose(RECIPE_SEASON, recipe.season, RECIPE_SEASON.ALL),
  duration: recipe.duration ?? "",
  cover: getPopulated(recipe.cover),
  photo: getPopulated(recipe.photo),
  foodRestrictions:
    formatEach(
      recipe.foodRestrictions,
      ({ id, name }): FoodRestriction => ({
        id,
        name: name ?? "",
      }),
    ) ?? [],
})

/**
 * These fields are typed as unknown, so anything but a string, such as structured content or null,
 * ends up as "".
 */
const toText = (value: unknown) => (typeof value === "string" ? value : "")

export const formatRecipePayloadToRecipeDetail = (recipe: RecipeDetailDocument) => ({
  ...formatRecipePayloadToRecipe(recipe),
  ingredients: toText(recipe.ingredients),
  instructions: toText(recipe.instructions),
  proTip: toText(recipe.proTip),
  family: toText(recipe.family),
  recommendations: formatRecommendationPayloadToItems(recipe.recommendations),
  featureRecommendations: recipe.featureRecommendations ?? undefined,
})

export type Recipe = ReturnType<typeof formatRecipePayloadToRecipe>
export type RecipeDetail = ReturnType<typeof formatRecipePayloadToRecipeDetail>

interface RecipeHit extends Omit<Recipe, "id" | "cover" | "photo" | "foodRestrictions"> {
  /**
   * Becomes the id of the recipe, so that a hit leads to the same detail as a list entry. The
   * hit's own id and its draft mark are taken out before the rest is copied.
   */
  entryId: number
  id?: unknown
  draft?: unknown
  cover?: string
  photo?: string
  /**
   * Ids are made up from the places in this list: ["Milk", "Eggs"] gives the ids 0 and 1. They
   * serve within one recipe, but can't be compared with the restriction ids of documents or of
   * other hits.
   */
  foodRestrictions?: string[]
}

/** The index knows restrictions by their names alone. */
export const formatRecipeHit = ({ entryId, id: _, draft: __, ...hit }: RecipeHit): Recipe => ({
  ...hit,
  id: entryId,
  cover: hit.cover ? { url: hit.cover } : undefined,
  photo: hit.photo ? { url: hit.photo } : undefined,
  foodRestrictions: (hit.foodRestrictions ?? []).map((name, id) => ({ id, name })),
})

/**
 * Both queries read the same collection under separate query keys, as each caches a different
 * format.
 */
export const { useList: useRecipes, useDetail: useRecipeDetail } = createLibrary({
  list: {
    queryKey: "getRecipes",
    collection: "recipe",
    query: { depth: 1 },
    format: formatRecipePayloadToRecipe,
  },
  detail: {
    queryKey: "getRecipeDetail",
    collection: "recipe",
    format: formatRecipePayloadToRecipeDetail,
  },
})

/** Recipes by words; nothing is asked without any. */
export const useRecipeSearch = (text: string) => {
  const { locale } = useLocale()
  return useIndexSearch({
    queryKey: ["recipeSearch", locale, text],
    // Text and locale are both part of the query key, because the request depends on both; another
    // input used here would have to join the key.
    search: async call => {
      const payload = { q: text, limit: 1000 }
      const { data } = await searchRecipes<RecipeHit>({ ...call, payload, locale })
      return formatReadable(data.hits, formatRecipeHit)
    },
    enabled: text !== "",
  })
}

/** Tells the editors that a recipe was opened. */
export const useRecordRecipeView = (recipe: RecipeDetail | undefined) => {
  const { mutate } = useMutationCall({
    mutationFn: (id: number) =>
      contentServer.httpPost("/recipe-trackers", { data: { recipe: id } }),
    // Sent in the background: the user isn't told of a failure.
    meta: { failureMessage: false },
  })
  // Nothing is sent while the recipe is still undefined. The effect depends on the recipe object,
  // not on its id, so it runs again when another object is passed.
  useEffect(() => {
    if (recipe) mutate(recipe.id)
  }, [recipe, mutate])
}
