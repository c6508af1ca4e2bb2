import { NavigationRouteContext, type RouteProp, useRoute } from "@react-navigation/native"
import { useContext } from "react"
import type { ParamsOf, RouteParams } from "./routeParams"

const NO_PARAMS = {}

/**
 * Returns the parameters of the current screen, whose route is given for their types. All are
 * optional: links and old notifications open screens, too.
 */
export function useScreenParams<Name extends keyof RouteParams>(route: Name): ParamsOf<Name>
export function useScreenParams() {
  return useRoute<RouteProp<Record<string, object | undefined>>>().params ?? NO_PARAMS
}

/** The route of the screen around a component; undefined outside of the navigators. */
export const useRouteName = () => useContext(NavigationRouteContext)?.name
