/*
 * Registers the settings screens as a side effect of being imported. Each entry is a function, so
 * its import of the screen starts only when that function is called.
 */
import { SETTINGS_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [SETTINGS_STACK.SETTINGS_SCREEN]: () => import("./SettingsScreen"),
  [SETTINGS_STACK.INFORMATION_SCREEN]: () => import("./InformationScreen"),
  [SETTINGS_STACK.DEACTIVATION_SCREEN]: () => import("./DeactivationScreen"),
  [SETTINGS_STACK.CONTACT_SCREEN]: () => import("./ContactScreen"),
  [SETTINGS_STACK.NOTIFICATIONS]: () => import("./NotificationsScreen"),
  [SETTINGS_STACK.REMOTE_CONFIG_INFO_SCREEN]: () => import("./RemoteConfigInfoScreen"),
})
