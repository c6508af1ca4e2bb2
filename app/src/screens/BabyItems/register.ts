import { HOME_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [JOURNALING_STACK.FAQ_PURCHASE]: () => import("./FaqPurchaseScreen"),
  [HOME_STACK.SUGGESTED_ITEMS_SCREEN]: () => import("./SuggestedItemsScreen"),
  [HOME_STACK.SELECTED_ITEM_DETAIL_SCREEN]: () => import("./SelectedItemDetailScreen"),
  [HOME_STACK.EXPERT_DETAILS]: () => import("./ExpertDetailsScreen"),
})
