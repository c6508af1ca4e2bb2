import { NavigationRouteContext, type RouteProp, useRoute } from "@react-navigation/native"
import { useContext } from "react"
import type { ParamsOf, RouteParams } from "./routeParams"

const NO_PARAMS = {}

/**
 * The parameters of the screen that stands behind this route. Any can be missing: links and old
 * notifications open screens, too.
 */
export function useScreenParams<Name extends keyof RouteParams>(route: Name): ParamsOf<Name>
export function useScreenParams() {
  return useRoute<RouteProp<Record<string, object | undefined>>>().params ?? NO_PARAMS
}

/** The route of the screen that a component stands on; nothing outside the navigators. */
export const useRouteName = () => useContext(NavigationRouteContext)?.name
