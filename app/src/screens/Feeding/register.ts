import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.CHILD_FEED_SCREEN]: () => import("./ChildFeedScreen"),
  [JOURNALING_STACK.CHILD_FEED_HISTORY_SCREEN]: () => import("./ChildFeedHistoryScreen"),
  [JOURNALING_STACK.CHILD_FEED_REDIRECTION_SCREEN]: () => import("./ChildFeedRedirectionScreen"),
  [JOURNALING_STACK.ADD_MEAL_SCREEN]: () => import("./AddMealScreen"),
  [JOURNALING_STACK.EDIT_BABY_BOTTLE_SCREEN]: () => import("./EditBabyBottleScreen"),
  [JOURNALING_STACK.EDIT_BREASTFEED_SCREEN]: () => import("./EditBreastfeedScreen"),
})

registerTool("child-feed", () => import("./feedTool"))
