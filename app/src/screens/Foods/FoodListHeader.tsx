/*
 * Stacks the title bar, the search field and the category chips that stand above a food list,
 * while the search and the selection belong to the caller.
 */
import type { ComponentProps } from "react"

import { NavBar } from "@/design/bars/NavBar"
import { FoodCategoriesChipList } from "@/design/FoodCategoriesChipList"
import { Stack } from "@/design/Stack"

import { FoodSearchBar, type useFoodSearch } from "./FoodSearchBar"
import { InfoButton } from "./InfoButton"

interface FoodListHeaderProps
  extends Pick<
    ComponentProps<typeof FoodCategoriesChipList>,
    "categories" | "selectedCategoryId" | "onSelectCategory"
  > {
  title: string
  search: ReturnType<typeof useFoodSearch>
  /**
   * Shown as loading only together with a query, so a load without search text leaves the field
   * still.
   */
  isSearching: boolean
}

/** The search field and filters above a list of foods. */
export const FoodListHeader = ({ title, search, isSearching, ...chips }: FoodListHeaderProps) => (
  <Stack gap={16}>
    <NavBar title={title} RightComponent={<InfoButton />} />
    <FoodSearchBar search={search} isLoading={search.hasQuery && isSearching} />
    <FoodCategoriesChipList
      {...chips}
      style={{ marginHorizontal: -16 }}
      contentContainerStyle={{ paddingHorizontal: 16 }}
    />
  </Stack>
)
