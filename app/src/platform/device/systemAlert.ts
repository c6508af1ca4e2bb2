import { Alert, BackHandler, Platform } from "react-native"

import { reloadApp } from "../page/reload"

interface FatalAlert {
  title: string
  message: string
  button: string
}

/** An iPhone lets no app close itself: there the script starts afresh. */
const endApp = () => (Platform.OS === "ios" ? reloadApp() : BackHandler.exitApp())

/** Drawn by the system, so it also shows when the app's own screens can't. Its button ends the app. */
export const showFatalAlert = ({ title, message, button }: FatalAlert) =>
  Alert.alert(title, message, [{ text: button, onPress: endApp }], { cancelable: false })
