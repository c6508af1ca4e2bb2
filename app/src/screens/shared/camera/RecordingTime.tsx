/*
 * Shows a pulsing dot beside the time since recording began. `Timer` counts from its own mounting,
 * so it has to be mounted when the recording starts and removed when it ends; a new mount counts
 * from the beginning again.
 */
import { useEffect, useState } from "react"
import { Animated, StyleSheet } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { useNow } from "@/platform/device/clock"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

import { getElapsedText } from "./cameraRules"

const TICK = 300
const PULSE = 600

/** The time since it appeared. */
export const Timer = () => {
  // Passed as a function, `Date.now` is called on mounting and not on later renders, so the ticks
  // don't move the start.
  const [start] = useState(Date.now)
  const now = useNow(TICK)
  return (
    <Text color="primaryInverse" font="bodyMdBold" tabularNums>
      {getElapsedText(now - start)}
    </Text>
  )
}

const PulsingDot = () => {
  const opacity = useAnimatedValue(0)
  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: PULSE, useNativeDriver: NATIVE_DRIVER })
    // One pulse takes 1200 ms: 600 up to 0.7 and 600 back to 0.
    const pulse = Animated.loop(Animated.sequence([fadeTo(0.7), fadeTo(0)]))
    pulse.start()
    return () => pulse.stop()
  }, [opacity])
  return <Animated.View style={[styles.dot, { opacity }]} />
}

export const RecordingTime = () => (
  <Stack.Row align="center" gap={8}>
    <PulsingDot />
    <Timer />
  </Stack.Row>
)

const styles = StyleSheet.create({
  dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: colorTokens.content.danger },
})
