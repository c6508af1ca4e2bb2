/*
 * Renders one page of the recipe tabs as a virtualized list of cards. An empty list alone doesn't
 * tell why it is empty, so the reading comes along and decides between placeholders and the
 * message that nothing was found. The tab in view renders far ahead, while the others keep as
 * little as possible mounted.
 */
import { useTranslation } from "react-i18next"

import type { Recipe } from "@/api/content/recipes"
import { ContentCardPlaceholder } from "@/content/cards/placeholders"
import { NoContent } from "@/content/NoContent"
import type { ScrollSharedValues } from "@/design/bars/ScrollableTabBar/scrollSharedValues"
import TabFlatList from "@/design/bars/ScrollableTabBar/TabFlatList"
import { getReadState, Loaded, type Reading } from "@/design/Loaded"
import { Stack } from "@/design/Stack"

import { RecipeCard } from "./RecipeCard"

const PLACEHOLDERS = [1, 2, 3, 4, 5]
/** How many screens of a list are rendered around the visible part. */
const WINDOW = { active: 21, other: 1 }

const EmptyTab = ({ reading }: { reading: Reading }) => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.NO_CONTENT" })
  // Loading is handled before Loaded, so that cards in outline take the place of its own loading
  // state.
  if (getReadState(reading) === "loading") {
    return (
      <Stack gap={8}>
        {PLACEHOLDERS.map(place => (
          <ContentCardPlaceholder key={place} />
        ))}
      </Stack>
    )
  }
  return (
    <Loaded reading={reading}>
      <NoContent
        iconName="custom:health_pro_shrug"
        title={t("TITLE")}
        description={t("DESCRIPTION")}
      />
    </Loaded>
  )
}

interface RecipeTabProps {
  /**
   * Already filtered for this tab's type, the tags and the search.
   */
  recipes: readonly Recipe[]
  /**
   * Consulted only when recipes is empty.
   */
  reading: Reading
  /**
   * At 21 the active tab keeps about ten screens above and ten below the visible one; at 1 the
   * other tabs keep just the visible one.
   */
  activeTab: boolean
  scrollSharedValues: ScrollSharedValues
}

/** The recipes of one type. */
export const RecipeTab = ({ recipes, reading, ...page }: RecipeTabProps) => (
  <TabFlatList
    {...page}
    data={recipes}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item }) => <RecipeCard recipe={item} />}
    ListEmptyComponent={<EmptyTab reading={reading} />}
    contentContainerStyle={{ paddingHorizontal: 16, gap: 8 }}
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    maxToRenderPerBatch={15}
    windowSize={page.activeTab ? WINDOW.active : WINDOW.other}
    removeClippedSubviews={!page.activeTab}
  />
)
