/*
 * Draws a track with a fill whose width follows a percentage. A number is written into the bar's
 * own animated value, at once or as a first linear fill, while an animated value from the caller
 * is used directly. Both then pass through the same interpolation to a width.
 */
import { useEffect, useRef } from "react"
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { useAnimatedValue } from "./motion"
import { type AccentName, borderRadius, colorTokens } from "./tokens"

export type ProgressBarProps = {
  /** A percentage, or an animated value of the caller's. */
  progress?: number | Animated.Value | Animated.AnimatedInterpolation<number>
  accent?: AccentName
  /** In place of the accent's colour. */
  customForegroundColor?: string
  /** Fills from 0 when the first number arrives; later numbers show at once. */
  animateOnMount?: boolean
  onMountAnimationConfig?: { duration?: number; delay?: number }
  style?: StyleProp<ViewStyle>
}

export const ProgressBar = ({
  progress,
  accent = "neutral",
  customForegroundColor,
  animateOnMount = false,
  onMountAnimationConfig,
  style,
}: ProgressBarProps) => {
  // Undefined for an animated value too, so the bar then reports no current value to screen
  // readers.
  const percentage = typeof progress === "number" ? progress : undefined
  const ownValue = useAnimatedValue(animateOnMount ? 0 : (percentage ?? 0))
  const hasAnimated = useRef(false)
  // Kept in a ref so that a config object made anew on each render doesn't run the effect again.
  const mountAnimation = useRef(onMountAnimationConfig)
  mountAnimation.current = onMountAnimationConfig

  useEffect(() => {
    if (percentage === undefined) return
    // A number that arrives during the first fill ends it, as setValue stops a running animation.
    if (!animateOnMount || hasAnimated.current) {
      ownValue.setValue(percentage)
      return
    }
    // Set when the first number arrives, not on mount, so a bar that starts without progress still
    // gets its fill.
    hasAnimated.current = true
    Animated.timing(ownValue, {
      ...mountAnimation.current,
      toValue: percentage,
      easing: Easing.linear,
      // The native driver moves no widths.
      useNativeDriver: false,
    }).start()
  }, [percentage, animateOnMount, ownValue])

  const value = typeof progress === "object" ? progress : ownValue
  // Clamped at both ends: 25 gives "25%", 130 gives "100%" and -5 gives "0%".
  const width = value.interpolate({
    inputRange: [0, 100],
    outputRange: ["0%", "100%"],
    extrapolate: "clamp",
  })
  const colors = colorTokens.accent[accent]

  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percentage}
      style={[styles.track, { backgroundColor: colors.tertiary }, style]}
    >
      <Animated.View
        style={[styles.fill, { width, backgroundColor: customForegroundColor ?? colors.primary }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: borderRadius.round, overflow: "hidden" },
  fill: { height: "100%", borderRadius: borderRadius.round },
})
