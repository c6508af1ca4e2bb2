/*
 * Makes the profile screens known to the navigation, both to the type checker and at runtime.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { AddKidParams } from "./AddKidScreen"

/**
 * This merges into the shared interface, which gives useScreenParams its types for these routes.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.ADD_KID_SCREEN]: AddKidParams
    [COMMON_SCREEN_STACK.KID_DETAIL_SCREEN]: { childId: number }
  }
}

// The imports are functions, so a screen's module loads only when its function is called.
registerScreens({
  [COMMON_SCREEN_STACK.PROFILE_SCREEN]: () => import("./ProfileScreen"),
  [COMMON_SCREEN_STACK.ADD_KID_SCREEN]: () => import("./AddKidScreen"),
  [COMMON_SCREEN_STACK.KID_DETAIL_SCREEN]: () => import("./KidDetailScreen"),
})
