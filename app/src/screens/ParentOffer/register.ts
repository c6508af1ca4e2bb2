import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [COMMON_SCREEN_STACK.PARENT_OFFER_LANDING]: () => import("./ParentOfferLandingScreen"),
})
