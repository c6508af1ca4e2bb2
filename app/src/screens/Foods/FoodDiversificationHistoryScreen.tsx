/*
 * Lists a child's tastings under a divider for each day, with a search and a choice of category
 * above them. The data narrows in steps: the query goes into useFoods, its foods and tastings are
 * joined, the category filters the result, and what is left is grouped by day. Pressing a card
 * opens its food.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { SectionList } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Loaded } from "@/design/Loaded"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import { groupByDay } from "@/trackers/home/entryDays"
import { HistorySectionDivider } from "@/trackers/home/HistorySectionDivider"

import { FoodDiversificationEmptyList } from "./FoodDiversificationEmptyList"
import { FoodListHeader } from "./FoodListHeader"
import { useFoodSearch } from "./FoodSearchBar"
import { getCategories, getTastings } from "./foodLists"
import { HistoryCard } from "./HistoryCard"
import { openFood } from "./openFood"
import { FOOD_TOOL } from "./register"
import { useFoods } from "./useFoods"

/** All that a child has tasted, day by day. */
export default createChildScreen(FOOD_TOOL, ({ child }) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const search = useFoodSearch()
  const { foods, tastings, reading, isSearching } = useFoods(child, search.query)
  const [categoryId, setCategoryId] = useState<number>()
  const found = useMemo(() => getTastings(foods, tastings), [foods, tastings])
  // Taken from the tastings before the category filter, so choosing one category doesn't remove
  // the others from the choice.
  const categories = useMemo(() => getCategories(found.map(({ food }) => food)), [found])
  // Filtering comes before grouping, so a day without a tasting in the chosen category isn't
  // passed on. With category 1 on Monday and 2 on Tuesday, choosing 2 groups Tuesday alone. With
  // undefined nothing is filtered.
  const days = useMemo(
    () =>
      groupByDay(
        categoryId ? found.filter(({ food }) => food.foodCategory.id === categoryId) : found,
      ),
    [found, categoryId],
  )
  // The header is part of the list and stays when nothing is found, so the search can still be
  // changed. It is passed as an element, since a component function made anew in each render would
  // be mounted again and the search field would lose its focus. The empty text sits inside Loaded,
  // so that it depends on the state of the reading.
  return (
    <SectionList
      sections={days}
      keyExtractor={({ id }) => String(id)}
      renderSectionHeader={({ section }) => <HistorySectionDivider date={section.date} />}
      renderItem={({ item }) => <HistoryCard tasting={item} onPress={openFood} />}
      ListHeaderComponent={
        <FoodListHeader
          title={t("FOOD_DIVERSIFICATION.HISTORY.TITLE")}
          search={search}
          isSearching={isSearching}
          categories={categories}
          selectedCategoryId={categoryId}
          onSelectCategory={setCategoryId}
        />
      }
      ListHeaderComponentStyle={{ marginBottom: 16 }}
      ListEmptyComponent={
        <Loaded reading={reading}>
          <FoodDiversificationEmptyList />
        </Loaded>
      }
      initialNumToRender={8}
      maxToRenderPerBatch={8}
      windowSize={5}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{
        flexGrow: 1,
        gap: 8,
        paddingTop: top + 16,
        paddingHorizontal: 16,
        paddingBottom: bottom + 24,
      }}
    />
  )
})
