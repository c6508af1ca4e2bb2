/*
 * Draws the tool card that suggests the next untasted foods. The hook in foodCard sorts the
 * child's tastings and passes them to FoodToolCard, which sets them against the catalogue through
 * getFoodToIntroduce and draws a row for each food that is left. A row leads either to the food's
 * details or to the sheet that adds a tasting, and both ways go through withChild, which hands
 * over the child.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { type Food, useSearchFoodDiversification } from "@/api/foods"
import { type FoodMeasure, sortTastings } from "@/api/tastings"
import { Button } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { Loaded } from "@/design/Loaded"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { WidgetCard } from "../Tools/card/WidgetCard"
import type { ToolCard } from "../Tools/toolCard"
import { useWithChild } from "../Tools/useWithChild"
import { AddFoodBottomSheet } from "./AddFoodBottomSheet"
import { FoodPicture } from "./FoodPicture"
import { FoodTag } from "./FoodTag"
import { getFoodToIntroduce } from "./foodLists"
import { logFoodView, openFood } from "./openFood"
import { FOOD_TOOL } from "./register"

/**
 * Applied after sorting, so the card shows the first three in order of age, not any three.
 */
const MOST_SHOWN = 3
const PICTURE_SIZE = 48

interface NextFoodProps {
  food: Food
  onPress: () => void
  onAddPress: () => void
}

/**
 * The add button is a sibling of the pressable area, not a child of it, so the two keep separate
 * presses and separate labels. The add label includes the food's name, which tells the buttons of
 * several rows apart.
 */
const NextFood = ({ food, onPress, onAddPress }: NextFoodProps) => {
  const { t } = useTranslation()
  return (
    <Stack.Row align="center" gap={12} padding={12} color="secondary" radius="md">
      <Pressable
        grow
        direction="row"
        align="center"
        gap={12}
        aria-label={food.name}
        onPress={onPress}
        style={{ minWidth: 0 }}
      >
        <FoodPicture food={food} size={PICTURE_SIZE} />
        <Stack grow gap={4} style={{ minWidth: 0 }}>
          <FoodTag type="fromMonth" fromMonth={food.fromMonth} />
          <Text font="h4">{food.name}</Text>
          {food.allergen && (
            <Text font="bodySm" color="secondary">
              {t("TOOLS.HOME.WIDGETS.FOOD_DIVERSIFICATION.CARD.ALLERGEN")}
            </Text>
          )}
        </Stack>
      </Pressable>
      <IconButton
        name="add"
        aria-label={`${t("FOOD_DIVERSIFICATION.ADD.TITLE")}: ${food.name}`}
        onPress={onAddPress}
      />
    </Stack.Row>
  )
}

interface FoodToolCardProps {
  /**
   * Without a child the add sheet isn't drawn, and the empty text gets an empty name.
   */
  child?: Kid
  /** What the child has tasted. */
  tastings: FoodMeasure[]
  onDismiss?: () => void
}

/** The next foods to taste, each with the button that notes it. */
const FoodToolCard = ({ child, tastings, onDismiss }: FoodToolCardProps) => {
  // The prefix shortens the keys in this component only. NextFood calls useTranslation without it
  // and has to spell its keys out.
  const { t } = useTranslation("translation", {
    keyPrefix: "TOOLS.HOME.WIDGETS.FOOD_DIVERSIFICATION",
  })
  // Called without a query, unlike in useFoods, so no search text narrows the suggestions.
  const catalogue = useSearchFoodDiversification()
  const { withChild, noChildAlert } = useWithChild(FOOD_TOOL, child)
  // Closing only sets isOpen to false and keeps the food, so the sheet stays mounted with its
  // content while it is told to hide.
  const [adding, setAdding] = useState<{ food: Food; isOpen: boolean }>()
  // Allergens have to be asked for, as getFoodToIntroduce leaves them out by default. Tasted foods
  // are dropped before the cut: with untasted foods from months 8, 4, 6, 4 and 6, the card shows
  // those of months 4, 4 and 6.
  const foods = useMemo(
    () =>
      getFoodToIntroduce({
        foodList: catalogue.data ?? [],
        foodMeasures: tastings,
        withAllergens: true,
      }).slice(0, MOST_SHOWN),
    [catalogue.data, tastings],
  )
  const openHome = withChild(({ id: childId }) =>
    openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN, { childId }),
  )

  return (
    <>
      <WidgetCard
        testID="food-widget"
        title={t("TITLE")}
        iconButton={{ name: "chevron_right", "aria-label": t("EMPTY.CTA"), onPress: openHome }}
        onDismiss={onDismiss}
        onPress={openHome}
      >
        <Loaded reading={catalogue}>
          {foods.length ? (
            <Stack gap={8}>
              {foods.map(food => (
                <NextFood
                  key={food.id}
                  food={food}
                  onPress={() => {
                    // Logged outside withChild, so the view counts even if no child is there to
                    // open the food for.
                    logFoodView(food)
                    // withChild returns a handler instead of running the function, hence the extra
                    // call at the end.
                    withChild(({ id: childId }) => openFood({ foodId: food.id, childId }))()
                  }}
                  onAddPress={withChild(() => setAdding({ food, isOpen: true }))}
                />
              ))}
            </Stack>
          ) : (
            <>
              <Text align="center">{t("EMPTY.DESC", { child: child?.firstName ?? "" })}</Text>
              <Button label={t("EMPTY.CTA")} onPress={openHome} />
            </>
          )}
        </Loaded>
      </WidgetCard>
      {/* Not inside the card, which would react to presses on them. */}
      {child && adding && (
        <AddFoodBottomSheet
          food={adding.food}
          childId={child.id}
          isVisible={adding.isOpen}
          onClose={() => setAdding({ ...adding, isOpen: false })}
        />
      )}
      {noChildAlert}
    </>
  )
}

/** The example leaves out foods that were tasted long ago, too. */
export const foodCard: ToolCard = {
  // The memo keeps the same tastings array between renders, which lets the memo in FoodToolCard
  // hold as well. A missing list becomes an empty one, and then every food counts as untasted.
  useCard: ({ child, lists: { childFoodDiversification }, isInUse }) => {
    const tastings = useMemo(
      () => sortTastings(childFoodDiversification ?? []),
      [childFoodDiversification],
    )
    return {
      isActive: isInUse,
      draw: onDismiss => <FoodToolCard child={child} tastings={tastings} onDismiss={onDismiss} />,
    }
  },
}
