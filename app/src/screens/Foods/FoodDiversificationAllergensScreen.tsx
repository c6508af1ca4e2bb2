/*
 * Makes a list screen whose foods come from getFoodAllergen, given the foods and tastings.
 */
import { createFoodListScreen } from "./createFoodListScreen"
import { getFoodAllergen } from "./foodLists"

export default createFoodListScreen("ALLERGENS", ({ foods, tastings }) =>
  getFoodAllergen({ foodList: foods, foodMeasures: tastings, withTrailingIntroducedFood: true }),
)
