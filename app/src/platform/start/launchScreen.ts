/*
 * Keeps the launch screen up until `hideLaunchScreen`; the options are set only if keeping it
 * worked.
 */
import * as LaunchScreen from "expo-splash-screen"

export const keepLaunchScreen = async () => {
  const isKept = await LaunchScreen.preventAutoHideAsync()
  if (isKept) LaunchScreen.setOptions({ fade: false, duration: 300 })
}

export const hideLaunchScreen = () => LaunchScreen.hide()
