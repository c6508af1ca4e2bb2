/*
 * Registers the child progression screen with a lazy import and declares its params on the shared
 * RouteParams type.
 */
import { HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [HOME_STACK.CHILD_PROGRESSION_SCREEN]: { targetMonth: number }
  }
}

registerScreens({
  [HOME_STACK.CHILD_PROGRESSION_SCREEN]: () => import("./ChildProgressionScreen"),
})
