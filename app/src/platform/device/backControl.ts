import { BackHandler } from "react-native"

/** Handles Android's back button. Return true from the handler to keep the app from going back. */
export const onBackPress = (handler: () => boolean) => {
  const listener = BackHandler.addEventListener("hardwareBackPress", handler)
  return () => listener.remove()
}
