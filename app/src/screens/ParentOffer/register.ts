/*
 * Makes the landing screen known to the navigation, with the type of its parameters and a loader
 * that imports it on demand.
 */
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import type { LandingOrigin } from "./ParentOfferLandingScreen"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [COMMON_SCREEN_STACK.PARENT_OFFER_LANDING]: { origin: LandingOrigin }
  }
}

registerScreens({
  [COMMON_SCREEN_STACK.PARENT_OFFER_LANDING]: () => import("./ParentOfferLandingScreen"),
})
