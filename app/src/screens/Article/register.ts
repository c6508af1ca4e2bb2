/*
 * Ties the article route to its parameter type and to a loader that imports the screen only when
 * called.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { ArticleParams } from "./ArticleDetailsScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.POST_DETAIL_SCREEN]: ArticleParams
  }
}

registerScreens({
  [COMMON_SCREEN_STACK.POST_DETAIL_SCREEN]: () => import("./ArticleDetailsScreen"),
})
