import type { AppActivity } from "./appState.types"

export const getAppState = (): AppActivity =>
  document.visibilityState === "hidden" ? "background" : "active"

/** A page that is closed counts as sent to the background: nothing else is told of its end. */
export const onAppStateChange = (listener: (state: AppActivity) => void) => {
  let last = getAppState()
  const tell = (state: AppActivity) => {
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
