/*
 * Shows the library's themes as a row of small cards, each leading to the filter screen for its
 * category. The ordered categories and the personas go through the same filter selection that the
 * explore screen's module provides, with no age levels given.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import { useIsReferenceDataPending, useOrderedCategories } from "@/api/content/categories"
import { usePersonas } from "@/api/content/personas"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useIsAfterLoss } from "@/store/slices/user"
import { FilterCard } from "@/trackers/home/FilterCard"

import { selectFilters } from "../Explore/filters"
import { CardRow } from "./CardRow"
import { HomeSection, type SectionProps } from "./HomeSection"
import { Pending } from "./InOrder"

const WIDTH = 192

/** The themes of the library, those of the family first. */
export const ThematicSection = memo(({ style }: SectionProps) => {
  const { t } = useTranslation()
  const isPending = useIsReferenceDataPending()
  const categories = useOrderedCategories()
  const personas = usePersonas({ withNext: false })
  const isAfterLoss = useIsAfterLoss()
  // After a loss, the categories marked as pregnancy are taken out; the others keep their order.
  const themes = selectFilters(personas, { ageLevels: null, categories }).categories.filter(
    ({ pregnancy }) => !(isAfterLoss && pregnancy),
  )
  // Themes that are already there are drawn even while reference data is pending. Only an empty
  // list waits, and once nothing is pending it leaves the section out.
  if (!themes.length) return isPending ? <Pending /> : null
  // An empty short name also falls back to the full one, and the filter screen is given the full
  // name in either case.
  return (
    <HomeSection title={t("HOME.THEMATIC.TITLE")} style={style}>
      <CardRow
        data={themes}
        getKey={({ id }) => String(id)}
        width={WIDTH}
        gap={8}
        renderItem={({ id, name, shortName, exploreIllustration }) => (
          <FilterCard
            variant="category"
            title={shortName || name}
            image={exploreIllustration?.url}
            onPress={() =>
              navigate(COMMON_SCREEN_STACK.FILTER_SCREEN, {
                type: "category",
                filter: { id, name },
              })
            }
          />
        )}
      />
    </HomeSection>
  )
})
