import type { Navigator, ParamsOf, RootRoute, Route, RouteIn } from "./routeParams"
import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

/** A screen to be opened later, with its parameters: made by the functions below, which check them. */
export interface Destination {
  screen: Route
  params?: object
  /** The navigator that holds the screen; none for screens beside the navigators. */
  navigator?: Navigator
}

const within =
  <Name extends Navigator>(navigator: Name) =>
  <Screen extends RouteIn<Name>>(screen: Screen, params?: ParamsOf<Screen>): Destination => ({
    screen,
    params,
    navigator,
  })

export const inTabs = within(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)
export const inHome = within(NAVIGATOR_NAMES.HOME_NAVIGATOR)
export const inChat = within(NAVIGATOR_NAMES.CHAT_NAVIGATOR)
export const inConsultation = within(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR)
export const inTools = within(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR)
export const inTherapy = within(NAVIGATOR_NAMES.THERAPY_NAVIGATOR)
export const inSettings = within(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR)
/** For screens outside the navigators. */
export const atRoot = <Screen extends RootRoute>(
  screen: Screen,
  params?: ParamsOf<Screen>,
): Destination => ({ screen, params })

/** Empty parameters clear those that the home tab was opened with before. */
export const HOME_TAB = inTabs(TAB_NAMES.HOME, {})

/** The destination as arguments for the navigation functions. */
export const toRoute = ({ screen, params, navigator }: Destination) => {
  const call: unknown = navigator ? [navigator, { screen, params }] : [screen, params]
  return call as [name: Navigator | RootRoute, params?: never]
}
