/*
 * Arranges the sections of the food home from one set of foods and tastings. Each section derives
 * its own list through the foodLists helpers and memoizes it on those two inputs. The sections to
 * introduce show a short row and open a full screen for the rest, while the statistics and the
 * history get the whole catalogue's data.
 */
import { useMemo, useState } from "react"

import { CatalogCard } from "@/content/features/CatalogCard"
import { FoodCategoriesChipList } from "@/design/FoodCategoriesChipList"
import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { ContentRecommendationCard } from "@/trackers/home/ContentRecommendation/ContentRecommendationCard"
import { openTool } from "@/trackers/openTool"

import { FoodSection } from "./FoodSection"
import { getCategories, getFoodAllergen, getFoodToIntroduce, getTastings } from "./foodLists"
import { HistorySection } from "./HistorySection"
import { StatisticsSection } from "./StatisticsSection"
import type { Foods } from "./useFoods"

interface SectionsProps extends Pick<Foods, "foods" | "tastings"> {
  child: Kid
}

const ToIntroduceSection = ({ child, foods, tastings }: SectionsProps) => {
  // Undefined means no filter. The choice is local to this section and isn't passed to the screen
  // that shows all foods.
  const [categoryId, setCategoryId] = useState<number>()
  const list = useMemo(
    () => getFoodToIntroduce({ foodList: foods, foodMeasures: tastings }),
    [foods, tastings],
  )
  // Taken from the unfiltered list, so choosing one category doesn't make the other chips
  // disappear.
  const categories = useMemo(() => getCategories(list), [list])
  return (
    <FoodSection
      texts="FOOD_TO_INTRODUCE"
      foods={categoryId ? list.filter(food => food.foodCategory.id === categoryId) : list}
      childId={child.id}
      onSeeAll={() =>
        openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN, { childId: child.id })
      }
    >
      <FoodCategoriesChipList
        categories={categories}
        selectedCategoryId={categoryId}
        onSelectCategory={setCategoryId}
        style={{ marginHorizontal: -16 }}
        contentContainerStyle={{ paddingHorizontal: 16 }}
      />
    </FoodSection>
  )
}

/**
 * The useMemo inside the props is still a hook, so it has to run on each render and can't move
 * behind a condition.
 */
const AllergenSection = ({ child, foods, tastings }: SectionsProps) => (
  <FoodSection
    texts="ALLERGEN_TO_INTRODUCED"
    foods={useMemo(
      () => getFoodAllergen({ foodList: foods, foodMeasures: tastings }),
      [foods, tastings],
    )}
    childId={child.id}
    onSeeAll={() =>
      openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_ALLERGENS_SCREEN, { childId: child.id })
    }
  />
)

/** What comes next, what was tasted, and how far the child has come. */
export const HomeSections = (props: SectionsProps) => {
  const { child, foods, tastings } = props
  // The two checks look at the whole catalogue, not at what is left to taste. A section whose list
  // has run out therefore stays and shows FoodSection's empty text.
  return (
    <Stack gap={32}>
      {/* Where the catalogue has none, none has been tasted either. */}
      {foods.some(({ allergen }) => !allergen) && <ToIntroduceSection {...props} />}
      {foods.some(({ allergen }) => allergen) && <AllergenSection {...props} />}
      <CatalogCard type="recipes" />
      <ContentRecommendationCard type="diversification" />
      <StatisticsSection childId={child.id} foods={foods} />
      <HistorySection
        child={child}
        tastings={useMemo(() => getTastings(foods, tastings), [foods, tastings])}
      />
    </Stack>
  )
}
