/*
 * Ties the recipe routes to their screens, as a side effect of being imported.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { RecipeParams } from "./RecipeDetailScreen"

declare module "@/navigation/routeParams" {
  // Types the parameters of the detail route; the type import leaves no code behind.
  interface RouteParams {
    [JOURNALING_STACK.RECIPE_DETAIL_SCREEN]: RecipeParams
  }
}

registerScreens({
  // Each screen is loaded through a dynamic import, when its function is called.
  [JOURNALING_STACK.RECIPE_SCREEN]: () => import("./RecipeScreen"),
  [JOURNALING_STACK.RECIPE_DETAIL_SCREEN]: () => import("./RecipeDetailScreen"),
  [JOURNALING_STACK.RECIPE_INFO_SCREEN]: () => import("./InfoScreen"),
})
