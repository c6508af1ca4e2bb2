import { navigate } from "./navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

/** Shows a main tab, and closes what lies over it. */
export const openTab = (screen: (typeof TAB_NAMES)[keyof typeof TAB_NAMES]) => {
  // Empty parameters clear those that the home tab was opened with before.
  const params = screen === TAB_NAMES.HOME ? { params: {} } : {}
  navigate(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen, ...params })
}
