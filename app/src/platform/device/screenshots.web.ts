/** A page can't notice screenshots: tests send the event "screenshot" instead. */
export const onScreenshot = (listener: () => void) => {
  window.addEventListener("screenshot", listener)
  return () => window.removeEventListener("screenshot", listener)
}
