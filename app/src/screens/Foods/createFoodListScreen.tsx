/*
 * Builds a child screen from a title key and a selector function. The search text goes into
 * useFoods, whose foods and tastings the selector turns into one list, and that list feeds both
 * the category choices and the grid. Text search therefore happens in the query, while the
 * category filter runs here on what was already selected.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { getReadState } from "@/design/Loaded"
import { createChildScreen } from "@/trackers/child/createChildScreen"

import { FoodGrid } from "./FoodGrid"
import { FoodListHeader } from "./FoodListHeader"
import { useFoodSearch } from "./FoodSearchBar"
import { getCategories, type TastedFood } from "./foodLists"
import { FOOD_TOOL } from "./register"
import { type Foods, useFoods } from "./useFoods"

/** A screen with all foods of one sort, searched by text and category. */
export const createFoodListScreen = (
  title: "TO_INTRODUCE" | "ALLERGENS" | "STATISTICS",
  getFoods: (foods: Pick<Foods, "foods" | "tastings">) => TastedFood[],
) =>
  createChildScreen(FOOD_TOOL, ({ child }) => {
    const { t } = useTranslation()
    const search = useFoodSearch()
    const { foods, tastings, reading, isSearching } = useFoods(child, search.query)
    const isRead = getReadState(reading) === "read"
    const [categoryId, setCategoryId] = useState<number>()
    // Stays empty until the joined reading counts as read, so getFoods isn't run on half the data.
    // getFoods is no dependency, as it is fixed when the screen is created.
    const list = useMemo(
      () => (isRead ? getFoods({ foods, tastings }) : []),
      [isRead, foods, tastings],
    )
    // Taken from the list before the category filter, so choosing one category keeps the others on
    // offer.
    const categories = useMemo(() => getCategories(list), [list])
    return (
      <FoodGrid
        foods={categoryId ? list.filter(food => food.foodCategory.id === categoryId) : list}
        childId={child.id}
        reading={reading}
        header={
          <FoodListHeader
            title={t(`FOOD_DIVERSIFICATION.LISTING.${title}`)}
            search={search}
            isSearching={isSearching}
            categories={categories}
            selectedCategoryId={categoryId}
            onSelectCategory={setCategoryId}
          />
        }
      />
    )
  })
