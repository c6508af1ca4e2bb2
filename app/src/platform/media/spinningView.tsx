/*
 * Spins its children by running one animated value from 0 to 1 in a loop and turning it into an
 * angle. An effect starts the loop while `isSpinning` is true, and its cleanup ends it.
 */
import { useEffect } from "react"
import { Animated, Easing, StyleSheet } from "react-native"

import { isMotionReduced, NATIVE_DRIVER, useAnimatedValue } from "../device/motion"
import { type SpinningViewProps, TURN_TIME } from "./spinningView.types"

/** Turns its children around the middle of its parent. */
export const SpinningView = ({ isSpinning, children }: SpinningViewProps) => {
  const turn = useAnimatedValue(0)
  useEffect(() => {
    // With reduced motion the value stays at 0 and the children stand still.
    if (!isSpinning || isMotionReduced()) return
    const motion = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_TIME,
        easing: Easing.linear,
        useNativeDriver: NATIVE_DRIVER,
      }),
    )
    motion.start()
    return () => {
      motion.stop()
      // Stopping alone would leave the children tilted.
      turn.setValue(0)
    }
  }, [isSpinning, turn])

  // 0.25 gives 90 degrees. Both ends look the same, so the loop restarts without a jump.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] })
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
      {children}
    </Animated.View>
  )
}
