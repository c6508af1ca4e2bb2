/*
 * Puts together what the explore tab shows before a search: recommendations, the post-birth
 * section, guides, filters and formats, in that order. The recommendations come from the parent,
 * the rest from hooks here. All hooks run before the first condition, because their number and
 * order must not depend on what has been loaded.
 */
import { useTranslation } from "react-i18next"

import { logExplorerSelectFormat } from "@/analytics/contentEvents"
import { useOrderedAgeLevels, useOrderedCategories } from "@/api/content/categories"
import { usePersonas } from "@/api/content/personas"
import type { ExplorerListProps } from "@/content/explorer/ContentTabsExplorer"
import { useGetAvailableTabs } from "@/content/explorer/TabBarExplorer"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"

import { ExplorerList, type ExplorerSection } from "./ExplorerList"
import { TileGrid } from "./FilterList"
import { selectFilters } from "./filters"
import { ProSubjectSection } from "./ProSubjectSection"
import { RecommendationList } from "./RecommendationList"
import { useFilterSections } from "./useFilterSections"
import { useGuides } from "./useGuides"
import { usePostBirthSection } from "./usePostBirthSection"
import type { useRecommendationsSummary } from "./useRecommendations"

const useFormatSection = (): ExplorerSection[] => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER" })
  const screen = useRouteName()
  // "all" is not a format of its own, so it gets no tile: the tabs all, read and watch leave read
  // and watch.
  const formats = useGetAvailableTabs().flatMap(({ id }) => (id === "all" ? [] : [id]))
  // A single format leaves nothing to choose, so the section is dropped. The return has to stay
  // below the hooks.
  if (formats.length < 2) return []
  const tiles = formats.map(format => ({
    key: format,
    title: t(`MEDIUM.${format.toUpperCase()}`),
    // The log is not awaited, so it can't hold up the navigation. `screen` was read during render
    // and still names the screen that is being left.
    onPress: () => {
      navigate(COMMON_SCREEN_STACK.FORMAT_SCREEN, { format })
      void logExplorerSelectFormat({ format, screen })
    },
  }))
  return [
    {
      key: "format",
      title: t("SECTIONS.FORMAT.TITLE"),
      data: [<TileGrid key="format" variant="format" tiles={tiles} />],
    },
  ]
}

interface BrowseTabProps {
  recommendations: ReturnType<typeof useRecommendationsSummary>
  list: ExplorerListProps
}

/** What the explore tab offers before anything is searched for. */
export const BrowseTab = ({ recommendations, list }: BrowseTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.SECTIONS" })
  const personas = usePersonas({ withNext: false })
  const guides = useGuides()
  const postBirthSection = usePostBirthSection()
  const filters = selectFilters(personas, {
    ageLevels: useOrderedAgeLevels(),
    categories: useOrderedCategories(),
  })
  const filterSections = useFilterSections({ ...filters, withMore: true, screen: useRouteName() })
  const formatSection = useFormatSection()

  const { data, isLoading, isError } = recommendations
  const sections: ExplorerSection[] = []
  // Loading and failure keep the section, so that the list inside can show them. It disappears
  // without personas, or once loading has succeeded with an empty result.
  if (personas.length && (isLoading || isError || data.length))
    sections.push({
      key: "recommendation",
      title: t("RECOMMENDATION.TITLE"),
      subtitle: t("RECOMMENDATION.SUBTITLE"),
      data: [<RecommendationList key="recommendation" {...recommendations} />],
    })
  sections.push(...postBirthSection)
  if (guides.length)
    sections.push({
      key: "guide",
      title: t("GUIDES.TITLE", { count: guides.length }),
      data: [<ProSubjectSection key="guide" guides={guides} />],
    })
  // Spread, as each of the two is an array of sections; the formats give an empty one when there
  // is no choice.
  sections.push(...filterSections, ...formatSection)
  return <ExplorerList sections={sections} frame={list} />
}
