/*
 * Runs the explore page, which either browses or searches. `isSearching` decides on the bar's
 * title and buttons, on what each tab renders and on the screen name that is logged. Focus or
 * typing starts a search, and `leaveSearch` ends it, from the bar's back button or the overridden
 * one.
 */
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"

import {
  logExplorerFavorite,
  logExplorerFilter,
  logExplorerSearch,
} from "@/analytics/contentEvents"
import { ContentTabsExplorer } from "@/content/explorer/ContentTabsExplorer"
import type { RetractableHeaderHandle } from "@/content/explorer/RetractableHeader"
import { useSearch } from "@/content/explorer/useSearch"
import { Button } from "@/design/Button"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"

import { useOverrideBackButton } from "../shared/backButton"
import { BrowseTab } from "./BrowseTab"
import { FilteredExplorerTab } from "./FilteredExplorerTab"
import { SearchTab } from "./SearchTab"
import { EXPLORE_TABS } from "./tabs"
import { useRecommendationsSummary } from "./useRecommendations"

const FavoriteButtonExplorer = () => {
  const { t } = useTranslation()
  const screen = useRouteName()
  return (
    <Button
      variant="secondary"
      leftIcon={{ name: "bookmark_fill" }}
      label={t("FAVORITE.MY_FAVORITES")}
      onPress={() => {
        // Not awaited, so the favorites open without waiting for the log.
        void logExplorerFavorite({ screen })
        navigate(COMMON_SCREEN_STACK.FAVORITES_SCREEN)
      }}
    />
  )
}

const HomeExplorerScreen = () => {
  const { t } = useTranslation()
  const route = useRouteName()
  const header = useRef<RetractableHeaderHandle>(null)
  // Kept apart from `query`, as a focused but empty search bar already counts as searching.
  const [isSearching, setIsSearching] = useState(false)
  // Loaded here, as all tabs and the pages they open use it.
  const recommendations = useRecommendationsSummary()
  const { query, displayedText, ...search } = useSearch({
    logFn: text => void logExplorerSearch({ query: text, screen: route }),
  })
  // For a route named "Home" the log gets "Home" while browsing, "Home-searchSuggestion" with an
  // empty query and "Home-searchResults" with a query.
  const searchScreen = `${route}-${query ? "searchResults" : "searchSuggestion"}`
  const screen = isSearching ? searchScreen : route

  // The text has to be cleared too, or the old query would return with the next search. Blurring
  // lets the next tap on the field fire `onFocus` again, which reopens the search.
  const leaveSearch = () => {
    setIsSearching(false)
    search.handleChangeText("")
    header.current?.blur()
  }
  // `isSearching` keeps this render's value even after `leaveSearch`, so the press that closes the
  // search returns true. While browsing it returns false.
  useOverrideBackButton(() => {
    if (isSearching) leaveSearch()
    return isSearching
  })

  return (
    <ContentTabsExplorer
      ref={header}
      navBar={
        isSearching
          ? {
              title: t("EXPLORER.SEARCHING_TITLE"),
              showBackButton: true,
              onBackPress: leaveSearch,
            }
          : {
              title: t("EXPLORER.TITLE"),
              RightComponent: <FavoriteButtonExplorer />,
              // The letters, the sign and the space around them.
              rightWidth: t("FAVORITE.MY_FAVORITES").length * 7 + 48,
            }
      }
      searchBar={{
        value: displayedText,
        // Only text switches the search on. Emptying the field doesn't switch it off, so the user
        // stays in the search with an empty query.
        onChangeText: text => {
          if (text) setIsSearching(true)
          search.handleChangeText(text)
        },
        onFocus: () => setIsSearching(true),
        showClear: search.canClear,
        isLoading: search.isDebouncingQuery,
      }}
      tabs={EXPLORE_TABS.map(tabId => ({
        tabId,
        // The search is checked first, so it takes over every tab, "all" included. The `screen`
        // passed on is the same name that tab changes are logged with.
        render: list => {
          if (isSearching)
            return <SearchTab tab={tabId} query={query} screen={screen} list={list} />
          return tabId === "all" ? (
            <BrowseTab recommendations={recommendations} list={list} />
          ) : (
            <FilteredExplorerTab tab={tabId} list={list} />
          )
        },
      }))}
      onTabChange={format => void logExplorerFilter({ format, screen })}
    />
  )
}

export default HomeExplorerScreen
