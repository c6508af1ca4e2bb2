import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { launchPath } from "@/platform/page/launchPath"
import { BuildEnv } from "@/platform/start/buildEnv"

/** Addresses for screens that no link leads to. The demo page lists them. */
const SCREENS: Record<string, Parameters<typeof navigate>> = {
  "/profile": [COMMON_SCREEN_STACK.PROFILE_SCREEN],
  "/settings": [NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.SETTINGS_SCREEN }],
}

/** Opens the screen that the page's address names. Never in a build for users. */
export const openLaunchScreen = () => {
  const screen = BuildEnv.ENV === "PROD" ? undefined : SCREENS[launchPath]
  if (screen) navigate(...screen)
}
