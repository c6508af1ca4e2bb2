import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.DIAPER_SCREEN]: () => import("./DiaperScreen"),
  [JOURNALING_STACK.DIAPER_HISTORY_SCREEN]: () => import("./HistoryDiaperScreen"),
  [JOURNALING_STACK.ADD_DIAPER_SCREEN]: () => import("./AddDiaperScreen"),
  [JOURNALING_STACK.EDIT_DIAPER_SCREEN]: () => import("./EditDiaperScreen"),
})

registerTool("child-diaper", () => import("./diaperTool"))
