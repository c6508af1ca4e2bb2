/*
 * Lists what getFoodToIntroduce returns for the child's tastings, with its
 * withTrailingIntroducedFood option on.
 */
import { createFoodListScreen } from "./createFoodListScreen"
import { getFoodToIntroduce } from "./foodLists"

export default createFoodListScreen("TO_INTRODUCE", ({ foods, tastings }) =>
  getFoodToIntroduce({
    foodList: foods,
    foodMeasures: tastings,
    withTrailingIntroducedFood: true,
  }),
)
