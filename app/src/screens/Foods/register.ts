import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN]: () =>
    import("./FoodDiversificationHomeScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_DETAIL_SCREEN]: () =>
    import("./FoodDiversificationDetailScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN]: () =>
    import("./FoodDiversificationToIntroduceScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_ALLERGENS_SCREEN]: () =>
    import("./FoodDiversificationAllergensScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_INTRODUCED_SCREEN]: () =>
    import("./FoodDiversificationIntroducedScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_INFORMATION_SCREEN]: () =>
    import("./FoodDiversificationInformationScreen"),
  [JOURNALING_STACK.FOOD_DIVERSIFICATION_HISTORY_SCREEN]: () =>
    import("./FoodDiversificationHistoryScreen"),
})

registerTool("child-diversification", () => import("./foodTool"))
