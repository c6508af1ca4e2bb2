import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

registerScreens({
  [JOURNALING_STACK.SLEEP_SCREEN]: () => import("./SleepScreen"),
  [JOURNALING_STACK.SLEEP_HISTORY_SCREEN]: () => import("./SleepHistoryScreen"),
  [JOURNALING_STACK.ADD_SLEEP_SCREEN]: () => import("./AddSleepScreen"),
  [JOURNALING_STACK.EDIT_SLEEP_SCREEN]: () => import("./EditSleepScreen"),
  [JOURNALING_STACK.SLEEP_PREFERENCES_SCREEN]: () => import("./SleepPreferencesScreen"),
})

registerTool("child-sleep", () => import("./sleepTool"))
