/*
 * Shows a pulsing dot beside a text that moves through a fixed series of steps while the component
 * is mounted. The steps follow a timer alone and don't reflect real progress. The polite live
 * region lets screen readers announce the text as it changes.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet } from "react-native"

import { Exchange } from "@/design/Exchange"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue, useReducedMotion } from "@/platform/device/motion"

/**
 * Shown in this order; each name is also the end of a translation key.
 */
const STEPS = ["ANALYZING", "LOOKUP", "SEARCHING", "CUSTOMIZING", "FORMATTING"] as const
const STEP_MS = 2_000
const BREATH_MS = 1_000

/**
 * One value drives both opacity and scale, so at 0.6 the 16 wide dot looks 9.6 wide and is
 * fainter.
 */
const BreathingDot = () => {
  const size = useAnimatedValue(1)
  const isStill = useReducedMotion()

  useEffect(() => {
    // With reduced motion the dot stays at full size, and there is no loop to clean up.
    if (isStill) return size.setValue(1)
    const breathe = (toValue: number) =>
      Animated.timing(size, { toValue, duration: BREATH_MS, useNativeDriver: NATIVE_DRIVER })
    // The loop starts and ends at 0.6, so one round passes into the next without a jump. A round
    // takes two seconds, one in each direction.
    size.setValue(0.6)
    const breath = Animated.loop(Animated.sequence([breathe(1), breathe(0.6)]))
    breath.start()
    return () => breath.stop()
  }, [isStill, size])

  return (
    <Stack width={48} height={48} align="center" justify="center">
      <Animated.View style={[styles.dot, { opacity: size, transform: [{ scale: size }] }]} />
    </Stack>
  )
}

/** Tells what the assistant is doing while an answer is awaited. */
export const AIResponseLoader = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.IRRA.LOADING" })
  const [step, setStep] = useState(0)

  useEffect(() => {
    const timer = setInterval(
      () => setStep(shown => Math.min(shown + 1, STEPS.length - 1)),
      STEP_MS,
    )
    return () => clearInterval(timer)
  }, [])

  return (
    <Stack.Row
      testID="AIResponseLoader"
      align="center"
      gap={8}
      paddingHorizontal={16}
      role="status"
      aria-live="polite"
      style={styles.row}
    >
      <BreathingDot />
      <Stack grow>
        <Exchange id={STEPS[step] ?? ""} fromY={-8}>
          <Text font="bodySm">{t(STEPS[step] ?? STEPS[0])}</Text>
        </Exchange>
      </Stack>
    </Stack.Row>
  )
}

const styles = StyleSheet.create({
  row: { marginBottom: 8 },
  dot: {
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: colorTokens.surface.primaryInverse,
  },
})
