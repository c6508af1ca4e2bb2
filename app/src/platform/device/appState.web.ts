/*
 * Derives the app's state from the page's visibility, so "inactive" never occurs here. Three
 * browser events pass through one filter per listener, which reports only changes.
 */
import type { AppActivity } from "./appState.types"

export const getAppState = (): AppActivity =>
  document.visibilityState === "hidden" ? "background" : "active"

/** Closing the page counts as going to the background, as no other event tells of it. */
export const onAppStateChange = (listener: (state: AppActivity) => void) => {
  let last = getAppState()
  const tell = (state: AppActivity) => {
    // Closing a visible page can fire both pagehide and visibilitychange; the second "background"
    // stops here.
    if (state === last) return
    last = state
    listener(state)
  }
  const onVisibility = () => tell(getAppState())
  const onHide = () => tell("background")
  document.addEventListener("visibilitychange", onVisibility)
  window.addEventListener("pagehide", onHide)
  window.addEventListener("pageshow", onVisibility)
  return () => {
    document.removeEventListener("visibilitychange", onVisibility)
    window.removeEventListener("pagehide", onHide)
    window.removeEventListener("pageshow", onVisibility)
  }
}
