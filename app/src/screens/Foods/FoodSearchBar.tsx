/*
 * Pairs the food search state with its field: the owner calls useFoodSearch and passes the result
 * to FoodSearchBar, which keeps no text itself.
 */
import { useTranslation } from "react-i18next"

import { logSearchFood } from "@/analytics/trackerEvents"
import { useSearch } from "@/content/explorer/useSearch"
import { SearchBar } from "@/design/inputs/SearchBar"

/**
 * The void drops what logSearchFood returns, so the search doesn't wait for the logging.
 */
const logSearch = (query: string) => void logSearchFood({ query })

export const useFoodSearch = () => useSearch({ logFn: logSearch })

interface FoodSearchBarProps {
  search: ReturnType<typeof useFoodSearch>
  isLoading?: boolean
}

export const FoodSearchBar = ({ search, isLoading }: FoodSearchBarProps) => {
  const { t } = useTranslation()
  return (
    <SearchBar
      placeholder={t("FOOD_DIVERSIFICATION.SEARCH_BAR.PLACEHOLDER")}
      value={search.displayedText}
      onChangeText={search.handleChangeText}
      showClear={search.canClear}
      isLoading={isLoading}
    />
  )
}
