/*
 * Draws a percentage as a filled part of a rounded track. `ProgressBar` picks one of two fills:
 * `StillFill` sets a plain width, while `MovingFill` follows an animated value, either the
 * caller's or one of its own that it runs to the first number.
 */
import { useEffect, useRef } from "react"
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { clamp } from "@/domain/numbers"
import { useAnimatedValue } from "@/platform/device/motion"
import { type AccentName, borderRadius, colorTokens } from "../tokens"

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

type FillProps = Pick<ProgressBarProps, "progress" | "onMountAnimationConfig"> & { color: string }

/** Moves with the caller's value, or once to the first number. */
const MovingFill = ({ progress, color, onMountAnimationConfig }: FillProps) => {
  // Stays undefined for an animated value, which makes the effect below do nothing.
  const percentage = typeof progress === "number" ? progress : undefined
  const ownValue = useAnimatedValue(0)
  const hasAnimated = useRef(false)
  // Holds the latest config outside the effect's dependencies, so a caller that builds a new
  // object on each render doesn't run the effect again.
  const mountAnimation = useRef(onMountAnimationConfig)
  mountAnimation.current = onMountAnimationConfig

  useEffect(() => {
    // Without a number yet the fill waits at 0, and the first number to arrive still gets the
    // animation.
    if (percentage === undefined) return
    // Setting the value also stops a first animation that is still running, so the bar jumps to
    // the new number.
    if (hasAnimated.current) return ownValue.setValue(percentage)
    hasAnimated.current = true
    Animated.timing(ownValue, {
      ...mountAnimation.current,
      toValue: percentage,
      easing: Easing.linear,
      // The native driver moves no widths.
      useNativeDriver: false,
    }).start()
  }, [percentage, ownValue])

  const value = typeof progress === "object" ? progress : ownValue
  // Clamped at both ends: 130 gives a width of 100%, and -5 gives 0%.
  const width = value.interpolate({
    inputRange: [0, 100],
    outputRange: ["0%", "100%"],
    extrapolate: "clamp",
  })
  return <Animated.View style={[styles.fill, { width, backgroundColor: color }]} />
}

const StillFill = ({ percentage, color }: { percentage: number; color: string }) => {
  const width = `${clamp(percentage, { min: 0, max: 100 })}%` as const
  return <View style={[styles.fill, { width, backgroundColor: color }]} />
}

export const ProgressBar = ({
  progress,
  accent = "neutral",
  customForegroundColor,
  animateOnMount = false,
  onMountAnimationConfig,
  style,
}: ProgressBarProps) => {
  // The track keeps the accent's tertiary colour even when `customForegroundColor` replaces the
  // colour of the fill.
  const colors = colorTokens.accent[accent]
  const color = customForegroundColor ?? colors.primary
  // An animated value has no number to announce, so `aria-valuenow` is left out for it.
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={typeof progress === "number" ? progress : undefined}
      style={[styles.track, { backgroundColor: colors.tertiary }, style]}
    >
      {typeof progress === "object" || animateOnMount ? (
        <MovingFill
          progress={progress}
          color={color}
          onMountAnimationConfig={onMountAnimationConfig}
        />
      ) : (
        <StillFill percentage={progress ?? 0} color={color} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: borderRadius.round, overflow: "hidden" },
  fill: { height: "100%", borderRadius: borderRadius.round },
})
