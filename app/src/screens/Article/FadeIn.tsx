import { type PropsWithChildren, useEffect } from "react"
import { Animated, type StyleProp, type ViewStyle } from "react-native"

import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

interface FadeInProps {
  /** In ms. */
  delay: number
  /** Is there from the start. */
  isStill?: boolean
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>
}

/** Comes softly a moment after the page. */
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
    return () => fade.stop()
  }, [opacity, delay, isStill])
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
