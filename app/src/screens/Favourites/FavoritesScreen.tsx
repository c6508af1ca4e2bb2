/*
 * Shows the user's bookmarked content in four tabs, with a search across all of them. The search
 * text goes to the favourites hook, whose two sorted lists are formatted into sections for each
 * tab. The tabs share one empty view, which names the reason why nothing is listed.
 */
import { useTranslation } from "react-i18next"

import { logExplorerFilter, logExplorerSearch } from "@/analytics/contentEvents"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { ContentTabsExplorer, type ExplorerListProps } from "@/content/explorer/ContentTabsExplorer"
import { useSearch } from "@/content/explorer/useSearch"
import { ContentType } from "@/domain/contentKinds"
import { useRouteName } from "@/navigation/useScreenParams"

import { FavoriteList } from "./FavoriteList"
import {
  type FavoriteSection,
  formatAllFavoritesData,
  formatFilteredFavoritesData,
} from "./favoriteSections"
import { useGetAllPopulatedFavorites } from "./useGetAllPopulatedFavorites"

/** The content types of each format. */
const FORMATS = {
  read: [
    ContentType.article,
    ContentType.dailyTip,
    ContentType.fertiTip,
    ContentType.folder,
    ContentType.guide,
    ContentType.weeklyTip,
  ],
  listen: [ContentType.masterclass],
  watch: [ContentType.video],
}

const FavoritesScreen = () => {
  const { t } = useTranslation()
  const screen = useRouteName()
  const search = useSearch({ logFn: query => void logExplorerSearch({ query, screen }) })
  const favorites = useGetAllPopulatedFavorites(search.query)
  const { bookmarked, lastViewed, isPending, isEmpty, isError, refetch } = favorites
  // Someone without favourites sees the empty view at once, although the search for their cards
  // may still be pending. Until the record of favourites is there, isEmpty is false, so
  // placeholders are shown.
  const isLoading = isPending && !isEmpty

  // The error comes first, since a failed request with a search text would otherwise claim that
  // nothing matched. Only the error offers a retry.
  const getReason = () => {
    if (isError) return { titleType: "ERROR", descriptionType: "ERROR", onRetry: refetch } as const
    return search.hasQuery
      ? ({ titleType: "NO_RESULT", descriptionType: "FROM_FILTER" } as const)
      : ({ titleType: "NO_SAVED_CONTENT", descriptionType: "FAVORITE" } as const)
  }
  const empty = <EmptyListExplorer {...getReason()} style={{ margin: 16, marginTop: 48 }} />
  // Works in two steps: the sections are fixed here, and the explorer later supplies the scroll
  // props of the tab that it renders.
  const renderList = (sections: FavoriteSection[]) => (list: ExplorerListProps) => (
    <FavoriteList {...list} sections={sections} empty={empty} />
  )
  // Filters by bookmark only, so these tabs have no section for what was read last, not even while
  // loading.
  const renderFormat = (format: keyof typeof FORMATS) =>
    renderList(formatFilteredFavoritesData(FORMATS[format], { bookmarked, isLoading, t }))

  return (
    <ContentTabsExplorer
      navBar={{ title: t("EXPLORER.FAVORITES.TITLE"), showBackButton: true }}
      searchBar={{
        value: search.displayedText,
        onChangeText: search.handleChangeText,
        showClear: search.canClear,
        isLoading: search.isDebouncingQuery || isLoading,
      }}
      tabs={[
        {
          tabId: "all",
          render: renderList(
            formatAllFavoritesData({
              bookmarked,
              lastViewed,
              isSearch: search.hasQuery,
              isLoading,
              t,
            }),
          ),
        },
        { tabId: "read", render: renderFormat("read") },
        { tabId: "listen", render: renderFormat("listen") },
        { tabId: "watch", render: renderFormat("watch") },
      ]}
      onTabChange={format => void logExplorerFilter({ format, screen })}
      hideOnSingleTab
    />
  )
}

export default FavoritesScreen
