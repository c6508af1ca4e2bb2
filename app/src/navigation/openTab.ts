import { navigate } from "./navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

/** Shows a main tab, whatever stands over it. */
export const openTab = (screen: (typeof TAB_NAMES)[keyof typeof TAB_NAMES]) => {
  // Empty parameters take back what the home tab was asked to show before.
  const params = screen === TAB_NAMES.HOME ? { params: {} } : {}
  navigate(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR, { screen, ...params })
}
