/*
 * Lists the foods that getIntroducedFood picks from the screen's foods.
 */
import { createFoodListScreen } from "./createFoodListScreen"
import { getIntroducedFood } from "./foodLists"

export default createFoodListScreen("STATISTICS", ({ foods }) => getIntroducedFood(foods))
