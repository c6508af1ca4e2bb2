/*
 * Registers the guide screen and types its params on import; the screen itself waits behind a
 * dynamic import.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { GuideParams } from "./GuideScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.GUIDE_SLIDER]: GuideParams
  }
}

registerScreens({ [COMMON_SCREEN_STACK.GUIDE_SLIDER]: () => import("./GuideScreen") })
