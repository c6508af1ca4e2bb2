import { NavigationRouteContext, type RouteProp, useRoute } from "@react-navigation/native"
import { useContext } from "react"
import type { RouteParams } from "./routeParams"

/**
 * The parameters of the screen that stands behind this route. Any can be missing: links and old
 * notifications open screens, too.
 */
export function useScreenParams<Route extends keyof RouteParams>(
  route: Route,
): Partial<RouteParams[Route]>
export function useScreenParams<Params extends object>(): Partial<Params>
export function useScreenParams() {
  return useRoute<RouteProp<Record<string, object | undefined>>>().params ?? {}
}

/** The route of the screen that a component stands on; nothing outside the navigators. */
export const useRouteName = () => useContext(NavigationRouteContext)?.name
