import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { launchPath } from "@/platform/page/launchPath"
import { BuildEnv } from "@/platform/start/buildEnv"

/** Opens screens that no link leads to, by their addresses: the demo page lists them. */
const SCREENS: Record<string, () => void> = {
  "/profile": () => navigate(COMMON_SCREEN_STACK.PROFILE_SCREEN),
  "/settings": () =>
    navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.SETTINGS_SCREEN }),
}

/** Opens the screen that the page's address names. Never in a build for users. */
export const openLaunchScreen = () => {
  if (BuildEnv.ENV !== "PROD") SCREENS[launchPath]?.()
}
