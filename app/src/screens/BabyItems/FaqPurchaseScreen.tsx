/*
 * Shows the buying guide: a search bar with an age filter above the list of categories. The query
 * takes no arguments and loads the categories with their items, and filterItems then narrows them
 * on the device at each render, so typing or ticking a filter asks for nothing new. The ticks live
 * in local state, but only those on levels that are currently offered take effect.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logSearchFaqPurchase } from "@/analytics/contentEvents"
import { useOrderedAgeLevels } from "@/api/content/categories"
import { useItemSuggestionListByCategory } from "@/api/content/itemSuggestions"
import { useSearch } from "@/content/explorer/useSearch"
import { NavBar } from "@/design/bars/NavBar"
import type { FilterTag } from "@/design/inputs/FiltersModal"
import { SearchBarFilter } from "@/design/inputs/SearchBarFilter"
import { Loaded } from "@/design/Loaded"
import { MoreInfo } from "@/design/MoreInfo"
import { Stack } from "@/design/Stack"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CategoriesList } from "./CategoriesList"
import { filterItems } from "./itemFilter"

/**
 * Names the only filter group. The tag list, the selected filters and the labels have to use the
 * same key.
 */
const AGE_LEVEL = "ageLevel"

/** The buying guide: equipment by what it is for. */
const FaqPurchaseScreen = () => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const params = useScreenParams(JOURNALING_STACK.FAQ_PURCHASE)
  const reading = useItemSuggestionListByCategory()
  const ageLevels = useOrderedAgeLevels()
  // Ticks by the id of the age level. A level that is switched off stays in the record as false,
  // so the keys alone don't tell what is selected.
  const [selected, setSelected] = useState<Record<number, boolean>>({})
  const { displayedText, canClear, handleChangeText } = useSearch({
    initialValue: params.search,
    logFn: search => void logSearchFaqPurchase({ search }),
  })

  const categories = reading.data
  // Offers only the levels that come first in some item: items with levels [2, 3] and [5] give the
  // tags 2 and 5, but not 3. Until the categories are here, every level is offered. The order is
  // that of ageLevels.
  const tags = useMemo(() => {
    const used = new Set(
      categories?.flatMap(({ items }) => items.map(item => item.age_levels[0]?.id)),
    )
    return (ageLevels ?? []).filter(({ id }) => !categories || used.has(id))
  }, [ageLevels, categories])
  // Goes through the tags rather than the record, so a tick on a level that is no longer offered
  // neither filters the list nor adds to the count.
  const selectedIds = tags.map(({ id }) => id).filter(id => selected[id])
  // Works from the previous state, so quick presses in a row all count. The first press turns
  // undefined into true.
  const toggle = (_group: string, { id }: FilterTag) =>
    setSelected(known => ({ ...known, [id]: !known[id] }))

  // Only the list is inside Loaded, so the search bar and the filter don't depend on the reading's
  // state. Without a categoryId, initialId becomes NaN, which equals no category's id.
  return (
    <Stack grow gap={24} paddingTop={top + 16}>
      <NavBar
        title={t("FAQ_PURCHASE.TITLE")}
        containerStyle={{ marginHorizontal: 16 }}
        RightComponent={
          <MoreInfo
            aria-label={t("FAQ_PURCHASE.EXPERT_DETAILS.NAME")}
            onPress={() => navigate(...toRoute(inHome(HOME_STACK.EXPERT_DETAILS)))}
          />
        }
      />
      <SearchBarFilter
        value={displayedText}
        onChangeText={handleChangeText}
        showClear={canClear}
        selectedFilterCount={selectedIds.length}
        filterProps={{
          filterTagList: [{ category: AGE_LEVEL, tags }],
          selectedFilters: { [AGE_LEVEL]: selected },
          onFilterPress: toggle,
          onClearFilterPress: () => setSelected({}),
          categoryLabelsMap: { [AGE_LEVEL]: t("SEARCH.PERIOD") },
        }}
        style={{ marginHorizontal: 16 }}
      />
      <Loaded reading={reading}>
        <CategoriesList
          categories={filterItems(categories ?? [], {
            text: displayedText,
            ageLevels: selectedIds,
          })}
          initialId={Number(params.categoryId)}
        />
      </Loaded>
    </Stack>
  )
}

export default FaqPurchaseScreen
