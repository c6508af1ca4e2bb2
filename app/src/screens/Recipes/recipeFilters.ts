import type { Recipe, RecipeType } from "@/api/content/recipes"
import type { FilterTag, SelectedFilters } from "@/design/inputs/FiltersModal"

export const RECIPE_FILTERS = {
  AGE_RESTRICTION: "ageRestriction",
  FOOD_RESTRICTION: "foodRestriction",
} as const

export interface RecipeTags {
  ageRestrictions: FilterTag[]
  foodRestrictions: FilterTag[]
}

/** Each tag once, as it is first met, in the order of their ids. */
const collectTags = (tags: FilterTag[]) => {
  const byId = new Map<number, FilterTag>()
  for (const { id, name } of tags) if (!byId.has(id)) byId.set(id, { id, name })
  return [...byId.values()].sort((one, other) => one.id - other.id)
}

/** The filters that apply to these recipes. */
export const getFilters = (recipes: readonly Recipe[] = []): RecipeTags => ({
  ageRestrictions: collectTags(
    recipes.map(({ ageMin, ageDisplay }) => ({ id: ageMin, name: ageDisplay })),
  ),
  foodRestrictions: collectTags(recipes.flatMap(({ foodRestrictions }) => foodRestrictions)),
})

interface RecipeFilter {
  /** Undefined for all types. */
  type?: RecipeType
  tags: RecipeTags
  selected: SelectedFilters
}

/** Any of the ages will do; of the restrictions all have to hold: a child can have two allergies. */
export const filterRecipes = (
  recipes: readonly Recipe[],
  { type, tags, selected }: RecipeFilter,
): Recipe[] => {
  const {
    [RECIPE_FILTERS.AGE_RESTRICTION]: ages,
    [RECIPE_FILTERS.FOOD_RESTRICTION]: restrictions,
  } = selected
  const wantedAges = tags.ageRestrictions.filter(({ id }) => ages?.[id]).map(({ id }) => id)
  // Search results only have the names of restrictions, not their ids.
  const wantedNames = tags.foodRestrictions
    .filter(({ id }) => restrictions?.[id])
    .map(({ name }) => name)
  return recipes.filter(
    recipe =>
      (!type || recipe.type === type) &&
      (!wantedAges.length || wantedAges.includes(recipe.ageMin)) &&
      wantedNames.every(wanted => recipe.foodRestrictions.some(({ name }) => name === wanted)),
  )
}
