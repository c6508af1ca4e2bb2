/** A page can't tell; the event "screenshot" stands for one. */
export const onScreenshot = (listener: () => void) => {
  window.addEventListener("screenshot", listener)
  return () => window.removeEventListener("screenshot", listener)
}
