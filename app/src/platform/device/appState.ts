import { AppState, type AppStateStatus } from "react-native"

import type { AppActivity } from "./appState.types"

const toActivity = (status: AppStateStatus): AppActivity =>
  status === "active" || status === "background" ? status : "inactive"

export const getAppState = () => toActivity(AppState.currentState)

/**
 * Calls the listener each time the app comes to the front or leaves it. Returns a function that
 * removes it.
 */
export const onAppStateChange = (listener: (state: AppActivity) => void) => {
  const subscription = AppState.addEventListener("change", status => listener(toActivity(status)))
  return () => subscription.remove()
}
