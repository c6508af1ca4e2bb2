import { Linking } from "react-native"
import { openableScheme } from "./addressScheme"

export const canOpenAddress = async (address: string): Promise<boolean> => {
  if (!openableScheme(address)) return false
  return Linking.canOpenURL(address).catch(() => false)
}

/** Opens an address outside the app. Returns whether the system accepted it. */
export const openAddress = async (address: string): Promise<boolean> => {
  if (!openableScheme(address)) return false
  return Linking.openURL(address).then(
    () => true,
    () => false,
  )
}

/** Opens the app's page in the system settings. */
export const openSettings = (): Promise<void> => Linking.openSettings()

/** Returns the link that started the app. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL()

/** Calls the listener for links that are opened while the app runs. */
export const onLink = (listener: (link: string) => void) => {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url))
  return () => subscription.remove()
}
