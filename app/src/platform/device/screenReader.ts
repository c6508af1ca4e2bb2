import { useEffect, useState } from "react"
import { AccessibilityInfo } from "react-native"

/** Whether a screen reader is on; undefined in browsers, which don't tell. */
export const useScreenReader = (): boolean | undefined => {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn)
    const subscription = AccessibilityInfo.addEventListener("screenReaderChanged", setIsOn)
    return () => subscription.remove()
  }, [])
  return isOn
}
