/*
 * Draws the food tracker's card on the home screen. The catalogue and the child's sorted tastings
 * go through getFoodToIntroduce, and the first result becomes the card, with a sheet for noting
 * it. Without a result the card falls back to the day of the latest tasting, or to nothing.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { type Food, useSearchFoodDiversification } from "@/api/foods"
import { sortTastings } from "@/api/tastings"
import { Image } from "@/design/Image"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { HomeCardProps } from "@/navigation/toolRegistry"
import { formatDayAdded } from "@/trackers/home/dateAdded"
import { openTool } from "@/trackers/openTool"

import { ActiveToolCard } from "../Home/ActiveToolCard"
import { AddFoodBottomSheet } from "./AddFoodBottomSheet"
import { getFoodToIntroduce } from "./foodLists"
import { openFood } from "./openFood"
import { FOOD_TOOL } from "./register"

/** The next food to taste; the latest tasting when none is left, or the foods can't be read. */
const FoodHomeCard = ({ child: { id: childId }, lists }: HomeCardProps) => {
  const { t } = useTranslation()
  const { data: catalogue, isLoading, failureCount } = useSearchFoodDiversification()
  // Undefined until the first press on add. Closing only flips isOpen, so the sheet stays mounted
  // with its food.
  const [adding, setAdding] = useState<{ food: Food; isOpen: boolean }>()
  // The empty fallback is made inside the memo, because a new array on each render would defeat it
  // as a dependency.
  const tastings = useMemo(
    () => sortTastings(lists.childFoodDiversification ?? []),
    [lists.childFoodDiversification],
  )
  // An unread catalogue counts as empty, which leaves food undefined.
  const food = useMemo(
    () =>
      getFoodToIntroduce({
        foodList: catalogue ?? [],
        foodMeasures: tastings,
        withAllergens: true,
      }).at(0),
    [catalogue, tastings],
  )
  if (!food) {
    // Nothing shows during the first attempt to load. Once an attempt has failed, failureCount is
    // above zero and the fallback may show even if loading goes on, provided there is a tasting to
    // date it.
    if ((isLoading && !failureCount) || !tastings.length) return null
    return (
      <ActiveToolCard
        title={t(FOOD_TOOL.name)}
        illustration={{ name: FOOD_TOOL.pictogram }}
        measureLabel={formatDayAdded(tastings[0].date, t)}
        onPress={() => openTool(FOOD_TOOL.screen, { childId })}
        onAddPress={() =>
          openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN, { childId })
        }
      />
    )
  }
  return (
    <>
      <ActiveToolCard
        title={t("HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.DIVERSIFICATION.TITLE")}
        illustration={{
          picture: (
            <Image source={food.image} size={ActiveToolCard.pictureSize} contentFit="contain" />
          ),
        }}
        measureLabel={food.name}
        onPress={() => openFood({ foodId: food.id, childId })}
        onAddPress={() => setAdding({ food, isOpen: true })}
      />
      {/* The food that is noted stays in its sheet while the card goes on to the next. */}
      {adding && (
        <AddFoodBottomSheet
          food={adding.food}
          childId={childId}
          isVisible={adding.isOpen}
          onClose={() => setAdding({ ...adding, isOpen: false })}
        />
      )}
    </>
  )
}

export default FoodHomeCard
