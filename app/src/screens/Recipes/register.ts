import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [JOURNALING_STACK.RECIPE_SCREEN]: () => import("./RecipeScreen"),
  [JOURNALING_STACK.RECIPE_DETAIL_SCREEN]: () => import("./RecipeDetailScreen"),
  [JOURNALING_STACK.RECIPE_INFO_SCREEN]: () => import("./InfoScreen"),
})
