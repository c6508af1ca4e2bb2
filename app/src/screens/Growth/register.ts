import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.KID_GROWTH_SCREEN]: () => import("./KidGrowthScreen"),
  [JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN]: () => import("./KidGrowthHistoryScreen"),
  [JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN]: () =>
    import("./ChildGrowthRedirectionScreen"),
  [JOURNALING_STACK.ADD_MEASURE_SCREEN]: () => import("./AddMeasureScreen"),
  [JOURNALING_STACK.EDIT_MEASURE_SCREEN]: () => import("./EditMeasureScreen"),
})

registerTool("child-growth", () => import("./growthTool"))
