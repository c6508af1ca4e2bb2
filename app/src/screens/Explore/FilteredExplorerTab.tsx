/*
 * Builds the content of one tab, with or without a theme or age. `useContent` runs the queries,
 * and the component orders their results: the banner on the watch tab, the picks for the family,
 * what is popular, then everything. Only the last part grows, by a further page when the end of
 * the list is reached.
 */
import { useTranslation } from "react-i18next"

import {
  useExplorerSearch,
  useMostViewed,
  useSearchWithPreferredPersonas,
} from "@/api/content/explorerSearch"
import type { ExplorerListProps } from "@/content/explorer/ContentTabsExplorer"
import type { ExploreTabId } from "@/content/explorer/TabBarExplorer"

import { BRKABanner } from "./BRKABanner"
import { getCollections, getMostViewedCollections } from "./collections"
import { ExplorerList, type ExplorerSection } from "./ExplorerList"
import { getResultRows } from "./results"
import { SpotlightContentList } from "./SpotlightContentList"
import { useSelectedForYou } from "./useRecommendations"

/** The theme or age of a page. */
export interface ExplorerFilter {
  type: "category" | "ageLevel"
  id: number
}

/**
 * Both searches are called on every render, as hooks must be, and `enabled` lets just one of them
 * fetch. An age uses the first; a category, or no filter at all, uses the second.
 */
const useContent = (tab: ExploreTabId, filter?: ExplorerFilter) => {
  const isAge = filter?.type === "ageLevel"
  const collections = getCollections(tab)
  const popularIn = getMostViewedCollections(tab)
  const ofAge = useExplorerSearch("", {
    ageLevels: isAge ? [filter.id] : [],
    collections,
    enabled: isAge,
  })
  const ofAllAges = useSearchWithPreferredPersonas("", {
    category: filter && !isAge ? [filter.id] : undefined,
    collections,
    enabled: !isAge,
  })
  return {
    selected: useSelectedForYou({ collections, filter }),
    popular: useMostViewed({
      [filter?.type ?? "category"]: filter?.id,
      collections: popularIn,
      enabled: popularIn.length > 0,
    }),
    hasPopular: popularIn.length > 0,
    all: isAge ? ofAge : ofAllAges,
  }
}

interface FilteredExplorerTabProps {
  tab: ExploreTabId
  /** Without it, the tab shows all content of its format. */
  filter?: ExplorerFilter
  list?: ExplorerListProps
}

/** The content of a format: recommendations for the family, what others read, and everything. */
export const FilteredExplorerTab = ({ tab, filter, list }: FilteredExplorerTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.SECTIONS" })
  const { selected, popular, hasPopular, all } = useContent(tab, filter)
  const sections: ExplorerSection[] = []

  if (tab === "watch") sections.push({ key: "partner", data: [<BRKABanner key="partner" />] })
  // `undefined` still adds the section, for data that is yet to come, while an empty array leaves
  // it out.
  const addSpotlight = (
    type: "selected" | "popular",
    title: string,
    data?: Parameters<typeof SpotlightContentList>[0]["data"],
  ) => {
    if (data?.length === 0) return
    sections.push({
      key: type,
      title,
      data: [<SpotlightContentList key={type} type={type} data={data} />],
    })
  }
  // While loading, `selected` is an object with `isLoading` and not a list, so it is passed on as
  // `undefined`.
  addSpotlight("selected", t("FOR_YOU"), "isLoading" in selected ? undefined : selected)
  // After an error the data could stay `undefined` and the section would look as if it were still
  // loading, so it is dropped.
  if (hasPopular && !popular.isError) addSpotlight("popular", t("POPULAR"), popular.data)
  // Rows that are already there outweigh an error: if a later page fails, the count stays in the
  // subtitle.
  const hasFailed = all.isError && !all.data?.length
  sections.push({
    key: "all",
    title: t("EXPLORE_ALL"),
    subtitle: all.isPending || hasFailed ? undefined : t("SEARCH.SUBTITLE", { count: all.count }),
    data: getResultRows(all),
  })
  return <ExplorerList sections={sections} frame={list} onEndReached={all.fetchNextPage} />
}
