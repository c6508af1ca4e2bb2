import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.MY_WEIGHT_SCREEN]: () => import("./MyWeightScreen"),
  [JOURNALING_STACK.MY_WEIGHT_HISTORY_SCREEN]: () => import("./MyWeightHistoryScreen"),
  [JOURNALING_STACK.MY_WEIGHT_REDIRECTION_SCREEN]: () => import("./MyWeightRedirectionScreen"),
  [JOURNALING_STACK.ADD_START_WEIGHT_SCREEN]: () => import("./AddWeightScreen"),
  [JOURNALING_STACK.ADD_WEIGHT_SCREEN]: () => import("./AddWeightScreen"),
  [JOURNALING_STACK.EDIT_WEIGHT_SCREEN]: () => import("./EditWeightScreen"),
})

registerTool("user-weight", () => import("./weightTool"))
