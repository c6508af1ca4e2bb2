/*
 * Types the masterclass route's parameters and registers its screen. Both take effect by importing
 * this module; the screen itself is imported when its loader runs.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { MasterclassParams } from "./MasterClassScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.MASTERCLASS_SCREEN]: MasterclassParams
  }
}

registerScreens({ [COMMON_SCREEN_STACK.MASTERCLASS_SCREEN]: () => import("./MasterClassScreen") })
