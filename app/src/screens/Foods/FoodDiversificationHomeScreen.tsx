/*
 * Shows the food home of one child: a gradient behind the navigation bar, a child switcher, a
 * search field and a body below it. The state from useFoodSearch picks the body, results while
 * there is a query and the regular sections otherwise. Each body reads its own data through
 * useFoods, and only the results pass the search text on. createChildScreen wraps the component,
 * whose props carry the child, the list of children and the callback that switches between them.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Gradient } from "@/design/Gradient"
import { getReadState, Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"
import { createChildScreen, type ScreenChild } from "@/trackers/child/createChildScreen"
import { ChildSelector } from "@/trackers/home/WeekCalendar/ChildSelector"

import { FoodCard } from "./FoodCard"
import { FoodDiversificationEmptyList } from "./FoodDiversificationEmptyList"
import { GRID_CARD_WIDTH, GRID_GAP } from "./FoodGrid"
import { FoodSearchBar, useFoodSearch } from "./FoodSearchBar"
import { HomeSections } from "./HomeSections"
import { FOOD_TOOL } from "./register"
import { useFoods } from "./useFoods"

/** The results of a search. They show no tags until the tastings are loaded. */
const HomeSearch = ({ child, searchValue }: { child: Kid; searchValue: string }) => {
  const { catalogue, foods, tastingList } = useFoods(child, searchValue)
  // An empty list and an unread catalogue share this branch, where Loaded gets the catalogue's
  // reading and holds the message for no results.
  if (!foods.length || getReadState(catalogue) !== "read") {
    return (
      <Loaded reading={catalogue}>
        <FoodDiversificationEmptyList />
      </Loaded>
    )
  }
  return (
    <Stack direction="row" gap={GRID_GAP} style={{ flexWrap: "wrap" }}>
      {foods.map(food => (
        <FoodCard
          key={food.id}
          food={food}
          childId={child.id}
          withTag={getReadState(tastingList) === "read"}
          style={{ width: GRID_CARD_WIDTH }}
        />
      ))}
    </Stack>
  )
}

/**
 * The screen keys this component by child id, so a switch of child remounts it and drops local
 * state below, such as the chosen category.
 */
const Sections = ({ child }: { child: Kid }) => {
  const { reading, foods, tastings } = useFoods(child)
  return (
    <Loaded reading={reading}>
      <HomeSections child={child} foods={foods} tastings={tastings} />
    </Loaded>
  )
}

/** What a child has tasted, and what comes next. */
const FoodDiversificationHome = ({ child, childList, selectChild }: ScreenChild) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION" })
  // With a top inset of 47 the content starts at 63 and the gradient ends at 139.
  const { top, bottom } = useSafeAreaInsets()
  // Held above both bodies, because each of them unmounts when hasQuery flips.
  const search = useFoodSearch()
  return (
    <Stack.Scroll
      paddingTop={top + 16}
      paddingHorizontal={16}
      paddingBottom={bottom + 24}
      gap={24}
      contentContainerStyle={{ flexGrow: 1 }}
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
    >
      <Stack.Absolute top={0} left={0} right={0} height={top + 92} accentScope="mandarin">
        <Gradient.Linear style={{ flex: 1 }}>
          <Gradient.Stop offset="0" color="accentTertiary" />
          <Gradient.Stop offset="1" color="secondary" />
        </Gradient.Linear>
      </Stack.Absolute>
      <NavBar
        title={t("SEARCH_BAR.TITLE")}
        RightComponent={
          <ChildSelector
            title={t("CHILD_SELECT.LABEL")}
            ctaLabel={t("CHILD_SELECT.CTA")}
            childList={childList}
            selectedChild={child}
            onPress={selectChild}
          />
        }
      />
      <FoodSearchBar search={search} />
      {search.hasQuery ? (
        <HomeSearch child={child} searchValue={search.query} />
      ) : (
        <Sections key={child.id} child={child} />
      )}
    </Stack.Scroll>
  )
}

// The search stays when the child changes.
export default createChildScreen(FOOD_TOOL, FoodDiversificationHome, { isOneForAll: true })
