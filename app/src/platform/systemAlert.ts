import { Alert, BackHandler } from "react-native"

interface FatalAlert {
  title: string
  message: string
  button: string
}

/** Drawn by the system, so it also shows when the app's own screens can't. Its button ends the app. */
export const showFatalAlert = ({ title, message, button }: FatalAlert) =>
  Alert.alert(title, message, [{ text: button, onPress: () => BackHandler.exitApp() }], {
    cancelable: false,
  })
