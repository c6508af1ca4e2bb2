/*
 * Runs one number from `from` to 0 after mounting and takes both the sideways shift and the
 * opacity from it.
 */
import { type PropsWithChildren, useEffect } from "react"
import { Animated } from "react-native"

import { DEVICE_CONSTANTS } from "@/design/tokens"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"

/** Comes in from the right (1) or from the left (-1); at 0 it stands there at once. */
export const SlideIn = ({ from, children }: PropsWithChildren<{ from: number }>) => {
  const distance = useAnimatedValue(from)

  useEffect(() => {
    const slide = spareMotion(
      Animated.timing(distance, { toValue: 0, duration: 200, useNativeDriver: NATIVE_DRIVER }),
      distance,
      0,
    )
    slide.start()
    // Stops a slide that is still under way when the component goes.
    return () => slide.stop()
  }, [distance])

  const follow = (outputRange: [number, number, number]) =>
    distance.interpolate({ inputRange: [-1, 0, 1], outputRange })
  const { WINDOW_WIDTH } = DEVICE_CONSTANTS
  // In a window 400 wide, a start at 1 puts the content at 400, unseen; at 0.5 it stands at 200,
  // half opaque.
  const translateX = follow([-WINDOW_WIDTH, 0, WINDOW_WIDTH])
  return (
    <Animated.View style={{ flex: 1, opacity: follow([0, 1, 0]), transform: [{ translateX }] }}>
      {children}
    </Animated.View>
  )
}
