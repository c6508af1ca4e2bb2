/*
 * Passes screenshot events to a listener until the returned function is called.
 */
import { addScreenshotListener } from "expo-screen-capture"

export const onScreenshot = (listener: () => void) => {
  const subscription = addScreenshotListener(listener)
  return () => subscription.remove()
}
