/*
 * Shows the content of one theme or age, with a tab per format. The route's params choose the
 * filter, which each tab passes on to its own queries and list.
 */
import { logExplorerFilter } from "@/analytics/contentEvents"
import { ContentTabsExplorer } from "@/content/explorer/ContentTabsExplorer"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName, useScreenParams } from "@/navigation/useScreenParams"

import { type ExplorerFilter, FilteredExplorerTab } from "./FilteredExplorerTab"
import { EXPLORE_TABS } from "./tabs"

export interface FilterScreenParams {
  type: ExplorerFilter["type"]
  filter: { id: number; name: string; shortName?: string | null }
}

/** All content of a theme or an age. */
const FilterScreen = () => {
  // Without a filter the title is empty and the tabs show their content unfiltered.
  const { type = "category", filter } = useScreenParams(COMMON_SCREEN_STACK.FILTER_SCREEN)
  // Tells themes and ages apart in the log, as in "-category" or "-ageLevel" after the route's
  // name.
  const screen = `${useRouteName()}-${type}`
  return (
    <ContentTabsExplorer
      navBar={{ title: filter?.shortName || (filter?.name ?? ""), showBackButton: true }}
      tabs={EXPLORE_TABS.map(tabId => ({
        tabId,
        render: list => (
          <FilteredExplorerTab
            tab={tabId}
            filter={filter && { type, id: Number(filter.id) }}
            list={list}
          />
        ),
      }))}
      onTabChange={format => void logExplorerFilter({ format, screen })}
      hideOnSingleTab
    />
  )
}

export default FilterScreen
