/*
 * Registers the video player, loaded on demand, and declares that its route takes a video with id
 * and address.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN]: { video: { id: number; url: string } }
  }
}

registerScreens({ [COMMON_SCREEN_STACK.VIDEO_PLAYER_SCREEN]: () => import("./VideoPlayerScreen") })
