/*
 * Types the route parameters of the baby scene and registers its screen behind a dynamic import.
 */
import { HOME_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [HOME_STACK.BABY_SCENE_SCREEN]: { week: number; currentWeek: number }
  }
}

registerScreens({ [HOME_STACK.BABY_SCENE_SCREEN]: () => import("./BabySceneScreen") })
