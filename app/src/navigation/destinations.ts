import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

/** A screen that a link or a notification leads to. */
export interface Destination {
  screen: string
  params?: object
  /** The navigator that holds the screen; none for screens beside the navigators. */
  navigator?: string
}

const within =
  (navigator: string) =>
  (screen: string, params?: object): Destination => ({ screen, params, navigator })

export const inTabs = within(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)
export const inHome = within(NAVIGATOR_NAMES.HOME_NAVIGATOR)
export const inChat = within(NAVIGATOR_NAMES.CHAT_NAVIGATOR)
export const inConsultation = within(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR)
export const inTools = within(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR)
export const inTherapy = within(NAVIGATOR_NAMES.THERAPY_NAVIGATOR)
export const inSettings = within(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR)

/** Empty parameters take back what the home tab was asked to show before. */
export const HOME_TAB = inTabs(TAB_NAMES.HOME, {})

/** The destination as the navigation functions take it. */
export const toRoute = ({ screen, params, navigator }: Destination): [string, object?] =>
  navigator ? [navigator, { screen, params }] : [screen, params]
