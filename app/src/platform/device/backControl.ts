import { BackHandler } from "react-native"

/** Android's back button. A handler that answers true has dealt with the press. */
export const onBackPress = (handler: () => boolean) => {
  const listener = BackHandler.addEventListener("hardwareBackPress", handler)
  return () => listener.remove()
}
