/*
 * Fades content in and out, and keeps it mounted until the way out is complete.
 */
import { type PropsWithChildren, useEffect, useState } from "react"
import { Animated, type StyleProp, type ViewStyle } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

type FadeProps = PropsWithChildren<{
  isVisible: boolean
  duration?: number
  style?: StyleProp<ViewStyle>
}>

/** Shows its content with a fade, and removes it once it has faded away. */
export const Fade = ({ isVisible, duration = 300, style, children }: FadeProps) => {
  const [isPresent, setIsPresent] = useState(isVisible)
  const opacity = useAnimatedValue(isVisible ? 1 : 0)
  // Set during render, so the content is mounted again before the effect starts to fade it in.
  if (isVisible && !isPresent) setIsPresent(true)

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration,
      useNativeDriver: NATIVE_DRIVER,
    })
    // A stopped fade reports `finished` as false, so content shown again halfway through fading
    // out isn't removed.
    fade.start(({ finished }) => finished && setIsPresent(isVisible))
    return () => fade.stop()
  }, [isVisible, duration, opacity])

  return isPresent ? <Animated.View style={[style, { opacity }]}>{children}</Animated.View> : null
}
