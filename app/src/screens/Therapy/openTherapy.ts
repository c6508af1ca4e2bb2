import { navigate, popTo, replace } from "@/navigation/navigate"
import type { RouteParams } from "@/navigation/routeParams"
import { NAVIGATOR_NAMES, type THERAPY_STACK } from "@/navigation/routes"

type TherapyRoute = (typeof THERAPY_STACK)[keyof typeof THERAPY_STACK] & keyof RouteParams

const opener =
  (go: (name: string, params?: object) => void) =>
  <Route extends TherapyRoute>(screen: Route, params: RouteParams[Route]) =>
    go(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, { screen, params })

/** Opens a screen of the programmes over the one in front. */
export const openTherapy = opener(navigate)
/** Opens it in the place of the one in front. */
export const replaceTherapy = opener(replace)
/** Goes back to it; where it isn't open below, it takes the place of the one in front. */
export const returnToTherapy = opener(popTo)
