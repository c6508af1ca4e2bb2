import { navigate, popTo, replace } from "@/navigation/navigate"
import type { ParamsOf, RouteIn } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES } from "@/navigation/routes"

type TherapyRoute = RouteIn<typeof NAVIGATOR_NAMES.THERAPY_NAVIGATOR>

const opener =
  (go: typeof navigate) =>
  <Screen extends TherapyRoute>(screen: Screen, params: ParamsOf<Screen>) =>
    go<typeof NAVIGATOR_NAMES.THERAPY_NAVIGATOR, Screen>(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
      screen,
      params,
    })

/** Opens a screen of the programmes over the one in front. */
export const openTherapy = opener(navigate)
/** Opens it in the place of the one in front. */
export const replaceTherapy = opener(replace)
/** Goes back to it; where it isn't open below, it takes the place of the one in front. */
export const returnToTherapy = opener(popTo)
