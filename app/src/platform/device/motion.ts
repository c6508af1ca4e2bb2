import { useEffect, useState } from "react"
import { AccessibilityInfo, Animated, Platform } from "react-native"

/** The browser has no second thread for animations and complains when asked for it. */
export const NATIVE_DRIVER = Platform.OS !== "web"

export const useAnimatedValue = (initial: number): Animated.Value =>
  useState(() => new Animated.Value(initial))[0]

let isReduced = false
let isWatching = false

/** The same outside of a component: the device's last answer, for which the first call asks. */
export const isMotionReduced = () => {
  if (isWatching) return isReduced
  isWatching = true
  const note = (answer: boolean) => {
    isReduced = answer
  }
  void AccessibilityInfo.isReduceMotionEnabled().then(note)
  AccessibilityInfo.addEventListener("reduceMotionChanged", note)
  return isReduced
}

/** A movement across the screen. Users who have asked for less motion see its end at once. */
export const spareMotion = (
  motion: Animated.CompositeAnimation,
  value: Animated.Value,
  toValue: number,
) =>
  isMotionReduced()
    ? Animated.timing(value, { toValue, duration: 0, useNativeDriver: NATIVE_DRIVER })
    : motion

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
