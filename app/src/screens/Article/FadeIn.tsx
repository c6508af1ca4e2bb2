/*
 * Wraps its children in a view whose opacity runs from 0 to 1 in 300 ms once the delay is over.
 */
import { type PropsWithChildren, useEffect } from "react"
import { Animated, type StyleProp, type ViewStyle } from "react-native"

import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

interface FadeInProps {
  /** In ms. */
  delay: number
  /** Shows the content at once. */
  isStill?: boolean
  /**
   * May hold animated values, which is how the article's buttons add their moving transforms.
   */
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>
}

/** Fades its content in after a delay. */
export const FadeIn = ({
  delay,
  isStill = false,
  style,
  children,
}: PropsWithChildren<FadeInProps>) => {
  const opacity = useAnimatedValue(isStill ? 1 : 0)
  useEffect(() => {
    if (isStill) return
    const fade = Animated.timing(opacity, {
      toValue: 1,
      delay,
      duration: 300,
      useNativeDriver: NATIVE_DRIVER,
    })
    fade.start()
    // Stops a running or waiting fade on unmount and before a changed delay starts a new one.
    return () => fade.stop()
  }, [opacity, delay, isStill])
  // The opacity comes last, so it wins over one in the caller's style.
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
