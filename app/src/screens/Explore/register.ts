/*
 * Ties the route names of the explore area to the screens behind them and to the parameters they
 * take. The declaration merges the parameter types into a shared interface at compile time, while
 * registerScreens runs as soon as this module is imported. Each screen is handed over as a
 * function around a dynamic import, so registering it doesn't load its code yet.
 */
import type { ExploreTabId } from "@/content/explorer/TabBarExplorer"
import { COMMON_SCREEN_STACK, HOME_STACK, TAB_NAMES } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { FilterScreenParams } from "./FilterScreen"
import type { RecommendationParams } from "./recommendationRoute"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.FILTER_SCREEN]: FilterScreenParams
    /**
     * There is a format page for "read", for instance, but "all" is rejected by the type.
     */
    [COMMON_SCREEN_STACK.FORMAT_SCREEN]: { format: Exclude<ExploreTabId, "all"> }
    [COMMON_SCREEN_STACK.RECOMMENDATION_SCREEN]: RecommendationParams
    [HOME_STACK.FEATURED_CONTENT_REDIRECTION_SCREEN]: { featuredContentId: number }
  }
}

registerScreens({
  [TAB_NAMES.EXPLORE]: () => import("./HomeExplorerScreen"),
  [COMMON_SCREEN_STACK.FILTER_SCREEN]: () => import("./FilterScreen"),
  [COMMON_SCREEN_STACK.FORMAT_SCREEN]: () => import("./FormatScreen"),
  [COMMON_SCREEN_STACK.BRKA_INFO_SCREEN]: () => import("./BRKAInfoScreen"),
  [COMMON_SCREEN_STACK.RECOMMENDATION_SCREEN]: () => import("./RecommendationScreen"),
  [COMMON_SCREEN_STACK.RECOMMENDATION_REDIRECTION_SCREEN]: () =>
    import("./RecommendationRedirectionScreen"),
  [HOME_STACK.FEATURED_CONTENT_REDIRECTION_SCREEN]: () =>
    import("./FeaturedContentRedirectionScreen"),
})
