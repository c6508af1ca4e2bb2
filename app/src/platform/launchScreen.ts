import * as LaunchScreen from "expo-splash-screen"

/** The system shows its own picture until the script is there, the animated splash takes over. */
export const hasLaunchScreen = true

export const keepLaunchScreen = async () => {
  const isKept = await LaunchScreen.preventAutoHideAsync()
  if (isKept) LaunchScreen.setOptions({ fade: false, duration: 300 })
}

export const hideLaunchScreen = () => LaunchScreen.hide()
