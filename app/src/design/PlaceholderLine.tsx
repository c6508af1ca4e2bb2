/*
 * Shows a box whose background fades back and forth between two colours for as long as it is
 * mounted. One animated value runs from 0 to 1 and back, and the colour is interpolated from it.
 */
import { useEffect, useState } from "react"
import { Animated, type DimensionValue, Easing, type StyleProp, type ViewStyle } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"
import { colorTokens } from "./tokens"

type PlaceholderLineProps = {
  width?: DimensionValue
  height?: DimensionValue
  startColor?: string
  endColor?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

const { content, primitives, surface } = colorTokens

/** Stands in for a text or a picture that is on its way. */
export const PlaceholderLine = ({
  width,
  height,
  startColor = surface.subtle,
  endColor = `${content.primary}${primitives.opacity[15]}`,
  style,
  testID,
}: PlaceholderLineProps) => {
  const progress = useAnimatedValue(0)
  // Made once, with the colours of the first render; later changes to startColor or endColor don't
  // reach it.
  const [backgroundColor] = useState(() =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [startColor, endColor] }),
  )

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(progress, {
        toValue,
        duration: 1000,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: NATIVE_DRIVER,
      })
    // Each fade takes 1000 ms, so a full pulse takes two seconds and ends at 0, where the next
    // begins without a jump.
    const pulse = Animated.loop(Animated.sequence([fadeTo(1), fadeTo(0)]))
    pulse.start()
    // The loop has no end of its own, so it must be stopped on unmount.
    return () => pulse.stop()
  }, [progress])

  return (
    <Animated.View
      testID={testID}
      aria-hidden
      style={[{ backgroundColor }, style, { width, height }]}
    />
  )
}
