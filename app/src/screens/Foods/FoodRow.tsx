import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { FoodCard } from "./FoodCard"
import type { TastedFood } from "./foodLists"

const FOOD_DIVERSIFICATION_SECTION_ITEMS = 8
/** Two cards and the beginning of a third. */
const CARD_WIDTH = (DEVICE_CONSTANTS.SCREEN_WIDTH - 32) / 2.3

interface FoodRowProps {
  foods: readonly TastedFood[]
  childId: number
}

/** The first foods of a list, side by side to the screen's edges. */
export const FoodRow = ({ foods, childId }: FoodRowProps) => (
  <Stack.Scroll
    horizontal
    gap={8}
    paddingHorizontal={16}
    showsHorizontalScrollIndicator={false}
    snapToInterval={CARD_WIDTH + 8}
    decelerationRate="fast"
    style={{ marginHorizontal: -16 }}
  >
    {foods.slice(0, FOOD_DIVERSIFICATION_SECTION_ITEMS).map(food => (
      <FoodCard key={food.id} food={food} childId={childId} style={{ width: CARD_WIDTH }} />
    ))}
  </Stack.Scroll>
)
