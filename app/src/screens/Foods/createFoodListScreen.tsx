import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { NavBar } from "@/design/bars/NavBar"
import { FoodCategoriesChipList } from "@/design/FoodCategoriesChipList"
import { getReadState } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { createChildScreen } from "@/trackers/child/createChildScreen"

import { FoodGrid } from "./FoodGrid"
import { FoodSearchBar, useFoodSearch } from "./FoodSearchBar"
import { getCategories, type TastedFood } from "./foodLists"
import { InfoButton } from "./InfoButton"
import { type Foods, useFoods } from "./useFoods"

/** A screen with all foods of one sort, searched by text and category. */
export const createFoodListScreen = (
  title: "TO_INTRODUCE" | "ALLERGENS" | "STATISTICS",
  getFoods: (foods: Pick<Foods, "foods" | "tastings">) => TastedFood[],
) =>
  createChildScreen("diversification", ({ child }) => {
    const { t } = useTranslation()
    const search = useFoodSearch()
    const { foods, tastings, reading, isSearching } = useFoods(child, search.query)
    const isRead = getReadState(reading) === "read"
    const [categoryId, setCategoryId] = useState<number>()
    const list = useMemo(
      () => (isRead ? getFoods({ foods, tastings }) : []),
      [isRead, foods, tastings],
    )
    const categories = useMemo(() => getCategories(list), [list])
    return (
      <FoodGrid
        foods={categoryId ? list.filter(food => food.foodCategory.id === categoryId) : list}
        childId={child.id}
        reading={reading}
        header={
          <Stack gap={16}>
            <NavBar
              title={t(`FOOD_DIVERSIFICATION.LISTING.${title}`)}
              RightComponent={<InfoButton />}
            />
            <FoodSearchBar search={search} isLoading={search.hasQuery && isSearching} />
            <FoodCategoriesChipList
              categories={categories}
              selectedCategoryId={categoryId}
              onSelectCategory={setCategoryId}
              style={{ marginHorizontal: -16 }}
              contentContainerStyle={{ paddingHorizontal: 16 }}
            />
          </Stack>
        }
      />
    )
  })
