import type { Kid } from "@/domain/user"

import type {
  ANONYMOUS_STACK,
  CHAT_STACK,
  COMMON_SCREEN_STACK,
  CONSULTATION_STACK,
  HOME_STACK,
  JOURNALING_STACK,
  NAVIGATOR_NAMES,
  ONBOARDING_STACK,
  SETTINGS_STACK,
  TAB_NAMES,
  THERAPY_STACK,
} from "./routes"

/**
 * The parameters of each route. A family tells those of its screens in its `register.ts`:
 *
 *   declare module "@/navigation/routeParams" {
 *     interface RouteParams {
 *       [JOURNALING_STACK.ADD_MEAL_SCREEN]: AddMealParams
 *     }
 *   }
 */
export interface RouteParams {
  /** Every screen of the tools can be given its child like this. */
  [NAVIGATOR_NAMES.JOURNALING_NAVIGATOR]: ChildParams
}

export interface ChildParams {
  childId?: number
  selectedChild?: Kid
  child?: Kid
}

/** The routes that each navigator holds. */
interface RoutesOf {
  [NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR]: (typeof TAB_NAMES)[keyof typeof TAB_NAMES]
  [NAVIGATOR_NAMES.HOME_NAVIGATOR]: (typeof HOME_STACK)[keyof typeof HOME_STACK]
  [NAVIGATOR_NAMES.CHAT_NAVIGATOR]: (typeof CHAT_STACK)[keyof typeof CHAT_STACK]
  [NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR]: (typeof CONSULTATION_STACK)[keyof typeof CONSULTATION_STACK]
  [NAVIGATOR_NAMES.JOURNALING_NAVIGATOR]: (typeof JOURNALING_STACK)[keyof typeof JOURNALING_STACK]
  [NAVIGATOR_NAMES.THERAPY_NAVIGATOR]: (typeof THERAPY_STACK)[keyof typeof THERAPY_STACK]
  [NAVIGATOR_NAMES.SETTINGS_NAVIGATOR]: (typeof SETTINGS_STACK)[keyof typeof SETTINGS_STACK]
  [NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR]: (typeof ONBOARDING_STACK)[keyof typeof ONBOARDING_STACK]
}

export type Navigator = keyof RoutesOf
export type RouteIn<Name extends Navigator> = RoutesOf[Name]
export type ToolRoute = RouteIn<typeof NAVIGATOR_NAMES.JOURNALING_NAVIGATOR>
/** A screen outside the navigators. */
export type RootRoute =
  | (typeof COMMON_SCREEN_STACK)[keyof typeof COMMON_SCREEN_STACK]
  | (typeof ANONYMOUS_STACK)[keyof typeof ANONYMOUS_STACK]
export type Route = RootRoute | RoutesOf[Navigator]

/** What a route is opened with. Any parameter can be missing: links open screens, too. */
export type ParamsOf<Name> = Name extends keyof RouteParams
  ? Partial<RouteParams[Name]> & (Name extends ToolRoute ? ChildParams : unknown)
  : Name extends ToolRoute
    ? ChildParams
    : Record<string, never>

/** The arguments after a route's name: its parameters, or for a navigator one of its screens. */
export type CallParams<Name, Screen> = Name extends Navigator
  ? { screen: Screen & RouteIn<Name>; params?: ParamsOf<Screen> }
  : ParamsOf<Name>
