import { Linking } from "react-native"
import { openableScheme } from "./addressScheme"

export const canOpenAddress = async (address: string): Promise<boolean> => {
  if (!openableScheme(address)) return false
  return Linking.canOpenURL(address).catch(() => false)
}

/** The one way out of the app. Answers whether the system took the address. */
export const openAddress = async (address: string): Promise<boolean> => {
  if (!openableScheme(address)) return false
  return Linking.openURL(address).then(
    () => true,
    () => false,
  )
}

/** The app's own page in the system settings. */
export const openSettings = (): Promise<void> => Linking.openSettings()

/** The link that started the app. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL()

/** Links that reach the running app. */
export const onLink = (listener: (link: string) => void) => {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url))
  return () => subscription.remove()
}
