import { useState } from "react"
import { Animated } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

/**
 * Returns the vertical offset of a scroll view as an animated value, and the `onScroll` handler
 * that updates it. The scroll view has to be an animated one.
 */
export const useScrollHandler = () => {
  const scrollY = useAnimatedValue(0)
  const [scrollHandler] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: NATIVE_DRIVER,
    }),
  )
  return { scrollHandler, scrollY }
}
