/*
 * Builds up to two sections for the explorer list, one of categories and one of age levels. Each
 * holds a single FilterList as its only row, and both share one press handler that opens the
 * filter screen and logs the choice.
 */
import { useTranslation } from "react-i18next"

import { logExplorerSelectAgeLevel, logExplorerSelectCategory } from "@/analytics/contentEvents"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import type { ExplorerSection } from "./ExplorerList"
import { FilterList, type FilterRecord } from "./FilterList"

interface FilterSectionsOptions {
  categories: readonly FilterRecord[]
  ageLevels: readonly FilterRecord[]
  /** Whether all are shown only when the user asks for more. */
  withMore: boolean
  /** For analytics. */
  screen?: string
}

/** The themes and the ages of the library, as far as there are any. */
export const useFilterSections = ({
  categories,
  ageLevels,
  withMore,
  screen,
}: FilterSectionsOptions): ExplorerSection[] => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.SECTIONS" })

  // Only id, name and shortName travel as route parameters; the slug serves the category event
  // alone and falls back to an empty string. The log calls aren't awaited, so they don't hold up
  // the navigation.
  const openFilter = (type: "category" | "ageLevel", filter: FilterRecord) => {
    const { id, name, shortName, slug = "" } = filter
    navigate(COMMON_SCREEN_STACK.FILTER_SCREEN, { type, filter: { id, name, shortName } })
    if (type === "category") void logExplorerSelectCategory({ slug, screen })
    else void logExplorerSelectAgeLevel({ ageLevelId: id, ageLevelName: name, screen })
  }
  // Returns a list of one section or of none, so that the caller can spread it and an empty filter
  // list leaves no bare title. The row's key contains withMore: a change from "category-true" to
  // "category-false" mounts a new FilterList and drops any state of the old one.
  const toSection = (
    type: "category" | "ageLevel",
    title: string,
    data: readonly FilterRecord[],
  ): ExplorerSection[] =>
    data.length
      ? [
          {
            key: type,
            title,
            data: [
              <FilterList
                key={`${type}-${withMore}`}
                type={type}
                data={data}
                withMore={withMore}
                onFilterPress={openFilter}
              />,
            ],
          },
        ]
      : []

  return [
    ...toSection("category", t("CATEGORY.TITLE"), categories),
    ...toSection(
      "ageLevel",
      t("AGE_LEVEL.TITLE"),
      // Names of ages need the whole tile.
      ageLevels.map(level => ({ ...level, exploreIllustration: undefined })),
    ),
  ]
}
