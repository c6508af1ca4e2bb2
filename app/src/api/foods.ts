import { isEmptyObject } from "@/domain/text"
import { useLocale } from "@/store/localeHooks"

import { indexNameByLocale, SearchClient } from "./content/searchClient"
import { useIndexSearch } from "./content/useIndexSearch"

export const FOOD_SEASON = {
  ALL: "all",
  WINTER: "winter",
  SPRING: "spring",
  SUMMER: "summer",
  // As the service spells it.
  AUTUMN: "automn",
} as const
export type FoodSeason = (typeof FOOD_SEASON)[keyof typeof FOOD_SEASON]

export interface FoodCategory {
  id: number
  name: string
  order: number
  foodMetaCategory: { id: number; order: number; image: string | { url: string } }
}

/** A food of the catalogue. */
export interface Food {
  id: number
  name: string
  altNames?: string[]
  season: FoodSeason
  /** The age from which it can be given. */
  fromMonth: number
  /** Not every food has one. */
  image?: string | null
  /** Markdown, like the next two. */
  description: string
  howToIntroduce: string
  benefits: string
  allergen: boolean
  chokingHazard: boolean
  foodCategory: FoodCategory
  /** Its place among the foods of the same age. */
  order: number | null
}

type FoodHit = Omit<Food, "foodCategory"> & {
  entryId: number
  foodCategory?: FoodCategory | Record<string, never> | null
}

const isFood = (hit: FoodHit): hit is FoodHit & Food =>
  !!hit.foodCategory && !isEmptyObject(hit.foodCategory)

export const formatFoods = (hits: readonly FoodHit[]): Food[] =>
  hits.filter(isFood).map(({ entryId, ...food }) => ({ ...food, id: entryId }))

interface FoodSearch {
  query?: string
  foodCategoryId?: number
  enabled?: boolean
}

/** The foods that match a text, or the whole catalogue; the last result stays until the next. */
export const useSearchFoodDiversification = ({
  query,
  foodCategoryId,
  enabled = true,
}: FoodSearch = {}) => {
  const { locale } = useLocale()
  return useIndexSearch({
    queryKey: ["foods", locale, query ?? "", foodCategoryId ?? ""],
    search: async ({ token, signal }) => {
      const { data } = await SearchClient<{ hits: FoodHit[] }>(token, {
        url: `/indexes/${indexNameByLocale("foods", locale)}/search`,
        method: "POST",
        data: {
          q: query,
          filter: foodCategoryId ? `foodCategory.id=${foodCategoryId}` : undefined,
          limit: 1000,
        },
        signal,
      })
      return formatFoods(data.hits)
    },
    enabled,
  })
}
