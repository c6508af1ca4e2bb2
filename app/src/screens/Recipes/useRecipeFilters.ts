/*
 * Keeps which filters are chosen and builds the props the filter sheet needs. The tags follow from
 * the recipes passed in, while the choice is state of its own and outlives a change of recipes.
 * The screen uses the same tags and choice to filter its pages.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import type { Recipe } from "@/api/content/recipes"
import type { FilterProps, SelectedFilters } from "@/design/inputs/FiltersModal"

import { getFilters, RECIPE_FILTERS } from "./recipeFilters"

const { AGE_RESTRICTION, FOOD_RESTRICTION } = RECIPE_FILTERS

/** The state of the filter sheet. */
export const useRecipeFilters = (recipes: readonly Recipe[] | undefined) => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.FILTERS" })
  // Maps a category to flags by tag id, such as { foodRestriction: { 2: true } }.
  const [selected, setSelected] = useState<SelectedFilters>({})
  // Memoized because the screen's filtered pages depend on the identity of the tags.
  const tags = useMemo(() => getFilters(recipes), [recipes])
  const filterProps: FilterProps = {
    filterTagList: [
      { category: FOOD_RESTRICTION, tags: tags.foodRestrictions },
      { category: AGE_RESTRICTION, tags: tags.ageRestrictions },
    ],
    selectedFilters: selected,
    // The first press on tag 2 turns undefined into true, the next into false. The key stays,
    // which is why the count below keeps only the flags that are true.
    onFilterPress: (category, { id }) =>
      setSelected(known => ({
        ...known,
        [category]: { ...known[category], [id]: !known[category]?.[id] },
      })),
    onClearFilterPress: () => setSelected({}),
    categoryLabelsMap: {
      [FOOD_RESTRICTION]: t("FOOD_RESTRICTION"),
      [AGE_RESTRICTION]: t("AGE_RESTRICTION"),
    },
  }
  return {
    tags,
    selected,
    filterProps,
    selectedFilterCount: Object.values(selected).flatMap(flags =>
      Object.values(flags ?? {}).filter(Boolean),
    ).length,
  }
}
