/*
 * Types the parameters of three routes and gives the registry a loader for each of four screens.
 * The loaders are dynamic imports, so a screen's module is requested when its loader is called.
 */
import type { SelectedItemType } from "@/api/content/itemSuggestions"
import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

/**
 * Merges with the interface of that module, for type checks alone.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.FAQ_PURCHASE]: { search: string; categoryId: string | number }
    [HOME_STACK.SUGGESTED_ITEMS_SCREEN]: { id: number; categoryName: string }
    [HOME_STACK.SELECTED_ITEM_DETAIL_SCREEN]: {
      selectedChoiceType: SelectedItemType
      categoryName: string
    }
  }
}

registerScreens({
  [JOURNALING_STACK.FAQ_PURCHASE]: () => import("./FaqPurchaseScreen"),
  [HOME_STACK.SUGGESTED_ITEMS_SCREEN]: () => import("./SuggestedItemsScreen"),
  [HOME_STACK.SELECTED_ITEM_DETAIL_SCREEN]: () => import("./SelectedItemDetailScreen"),
  [HOME_STACK.EXPERT_DETAILS]: () => import("./ExpertDetailsScreen"),
})
