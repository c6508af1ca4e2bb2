import { useEffect, useState } from "react"
import { AccessibilityInfo, Animated, Platform } from "react-native"

/** The browser has no second thread for animations and complains when asked for it. */
export const NATIVE_DRIVER = Platform.OS !== "web"

export const useAnimatedValue = (initial: number): Animated.Value =>
  useState(() => new Animated.Value(initial))[0]

/** Whether the user has asked the device for less motion; false until the device has answered. */
export const useReducedMotion = () => {
  const [isReduced, setIsReduced] = useState(false)
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced)
    const listener = AccessibilityInfo.addEventListener("reduceMotionChanged", setIsReduced)
    return () => listener.remove()
  }, [])
  return isReduced
}
