/*
 * Shows the recipes in tabs by type, fed by one of two readings: the full list or the results of a
 * search. The header's text goes through useSearch to useRecipeSearch, and whichever reading is
 * current is filtered once per tab and handed to the tab pages. The filter tags come from the full
 * list even during a search, so the choices in the sheet don't change with the results.
 */
import { useEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { logRecipesSearch } from "@/analytics/contentEvents"
import { RECIPE_TYPE, type RecipeType, useRecipeSearch, useRecipes } from "@/api/content/recipes"
import { useSearch } from "@/content/explorer/useSearch"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import { getReadState } from "@/design/Loaded"

import { HEIGHT_VARIATION, RecipesHeader } from "./RecipesHeader"
import { RecipeTab } from "./RecipeTab"
import { filterRecipes } from "./recipeFilters"
import { useRecipeFilters } from "./useRecipeFilters"

/**
 * Titles are translation keys and also serve as React keys, so they have to differ. The pages
 * below are matched to this array by index.
 */
const TABS: { title: string; type?: RecipeType }[] = [
  { title: "ALL" },
  { title: "SALTY", type: RECIPE_TYPE.SAVORY },
  { title: "SWEET", type: RECIPE_TYPE.SWEET },
  { title: "FINGER_FOOD", type: RECIPE_TYPE.FINGER_FOOD },
]

/** Recipes for children, with a search and filters. */
const RecipeScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.TABS" })
  const { displayedText, query, canClear, isDebouncingQuery, handleChangeText } = useSearch()
  const list = useRecipes()
  const { tags, selected, filterProps, selectedFilterCount } = useRecipeFilters(list.data)

  // Clearing the field shows all recipes at once.
  const searchedText = displayedText && query
  // An emptied field gives "" here even while the debounced query still holds the old text.
  const search = useRecipeSearch(searchedText)
  useEffect(() => {
    if (searchedText && search.isSuccess) void logRecipesSearch({ search: searchedText })
  }, [searchedText, search.isSuccess])
  // The list stays until the first results arrive.
  const isFirstSearch = getReadState(search) === "loading" && !!list.data
  // With "soup" typed and the list loaded, the list stays on show until the search leaves its
  // loading state. Without a loaded list the search is read directly, so its own loading or
  // failure shows.
  const reading = searchedText && !isFirstSearch ? search : list
  const recipes = getReadState(reading) === "read" ? reading.data : undefined
  // Until something is read, each page is an empty array and the tab falls back to its empty
  // component.
  const pages = useMemo(
    () => TABS.map(({ type }) => filterRecipes(recipes ?? [], { type, tags, selected })),
    [recipes, tags, selected],
  )

  return (
    <SafeAreaView edges={["top"]} style={{ flex: 1 }}>
      <ScrollableTabBar
        tabTitleInfos={TABS.map(({ title }) => ({ text: t(title) }))}
        header={{
          Component: RecipesHeader,
          heightVariation: HEIGHT_VARIATION,
          props: {
            search: {
              value: displayedText,
              onChangeText: handleChangeText,
              showClear: canClear,
              isLoading: canClear && (isDebouncingQuery || search.isFetching),
              filterProps,
              selectedFilterCount,
            },
          },
        }}
      >
        {({ activeTab, scrollSharedValues }) =>
          TABS.map(({ title }, index) => (
            <RecipeTab
              key={title}
              recipes={pages[index]}
              reading={reading}
              activeTab={index === activeTab}
              scrollSharedValues={scrollSharedValues}
            />
          ))
        }
      </ScrollableTabBar>
    </SafeAreaView>
  )
}

export default RecipeScreen
