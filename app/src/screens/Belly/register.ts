import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

import { registerTool } from "../Tools/toolRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.BELLY_SCREEN]: { initialTabIndex: number }
  }
}

registerScreens({ [JOURNALING_STACK.BELLY_SCREEN]: () => import("./MyBellyScreen") })

registerTool("user-belly-images", () => import("./bellyTool"))
