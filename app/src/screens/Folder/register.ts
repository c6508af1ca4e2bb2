/*
 * Ties the folder route to its params and registers a loader that imports the screen when called.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { FolderParams } from "./FolderScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.FOLDER_SCREEN]: FolderParams
  }
}

registerScreens({ [COMMON_SCREEN_STACK.FOLDER_SCREEN]: () => import("./FolderScreen") })
