import { useState } from "react"
import { Animated } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

/**
 * The vertical offset of one scroll view, for everything on its screen that moves with it.
 * The handler goes to the `onScroll` of an animated scroll view or list.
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
