/*
 * Eases a view's opacity, vertical shift and scale over `EASING_TIME`. Each number runs through
 * its own `useEased`, so a change of one leaves the motions of the other two alone.
 */
import { useEffect } from "react"
import { Animated } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "../device/motion"
import { EASING_TIME, type EasedViewProps } from "./easedView.types"

const useEased = (value: number) => {
  const eased = useAnimatedValue(value)
  useEffect(() => {
    const motion = Animated.timing(eased, {
      toValue: value,
      duration: EASING_TIME,
      useNativeDriver: NATIVE_DRIVER,
    })
    motion.start()
    // Runs before the next motion starts and on unmounting, so two motions never compete for the
    // same value.
    return () => motion.stop()
  }, [value, eased])
  return eased
}

/** Animates to its new opacity and position whenever they change. */
export const EasedView = ({ opacity = 1, translateY = 0, scale = 1, children }: EasedViewProps) => {
  const transform = [{ translateY: useEased(translateY) }, { scale: useEased(scale) }]
  return <Animated.View style={{ opacity: useEased(opacity), transform }}>{children}</Animated.View>
}
