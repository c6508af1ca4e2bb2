/*
 * Cancels the browser's default handling of touches by several fingers on the element behind a
 * view.
 */
import type { View } from "react-native"

const keep = (event: TouchEvent) => {
  if (event.touches.length > 1 && event.cancelable) event.preventDefault()
}

export const keepPinch = (view: View | null) => {
  const element = view as unknown as HTMLElement | null
  // A passive listener couldn't prevent the browser's own gesture.
  element?.addEventListener("touchstart", keep, { passive: false })
  element?.addEventListener("touchmove", keep, { passive: false })
  return () => {
    // Listeners are matched by their function, so `keep` has to be the same one that was added.
    element?.removeEventListener("touchstart", keep)
    element?.removeEventListener("touchmove", keep)
  }
}
