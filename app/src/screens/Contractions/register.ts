import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.CONTRACTION_SCREEN]: () => import("./ContractionScreen"),
  [JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN]: () => import("./BreathingScreen"),
  [JOURNALING_STACK.CONTRACTION_HISTORY_SCREEN]: () => import("./ContractionHistoryScreen"),
  [JOURNALING_STACK.CONTRACTION_DETAIL_SCREEN]: () => import("./ContractionDetailScreen"),
})

registerTool("user-contraction", () => import("./contractionTool"))
