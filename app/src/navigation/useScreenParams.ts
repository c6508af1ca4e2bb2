import { NavigationRouteContext, type RouteProp, useRoute } from "@react-navigation/native"
import { useContext } from "react"

/** A screen's parameters. Any can be missing: links and old notifications open screens, too. */
export const useScreenParams = <Params extends object>(): Partial<Params> =>
  useRoute<RouteProp<Record<string, Partial<Params> | undefined>>>().params ?? {}

/** The route of the screen that a component stands on; nothing outside the navigators. */
export const useRouteName = () => useContext(NavigationRouteContext)?.name
