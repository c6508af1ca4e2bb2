import { Alert, BackHandler, Platform } from "react-native"

import { reloadApp } from "../page/reload"

interface FatalAlert {
  title: string
  message: string
  button: string
}

/** Closes the app. An iPhone doesn't allow that: there the app restarts. */
const endApp = () => (Platform.OS === "ios" ? reloadApp() : BackHandler.exitApp())

/**
 * Shows an alert of the system's own, for when the app's screens can't render. Its button ends the
 * app.
 */
export const showFatalAlert = ({ title, message, button }: FatalAlert) =>
  Alert.alert(title, message, [{ text: button, onPress: endApp }], { cancelable: false })
