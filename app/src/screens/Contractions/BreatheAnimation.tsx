/*
 * Draws a breathing guide as three stacked discs: a fixed background, a moving one and a small
 * centre with the label. The current phase drives everything: it starts an animation towards its
 * scale, and the end of that animation sets the next phase, which runs the effect again. The cycle
 * therefore continues until the component unmounts.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"

import { Fade } from "@/design/Fade"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

const MAX_CIRCLE_SIZE = 0.8 * DEVICE_CONSTANTS.WINDOW_WIDTH
const MIN_CIRCLE_SIZE = 0.25 * DEVICE_CONSTANTS.WINDOW_WIDTH
/**
 * The moving disc is laid out at full size and scaled down, as the native driver can animate
 * transforms but not widths. At a window width of 400, the sizes are 320 and 100, so this is
 * 0.3125 and the shrunken disc just matches the centre.
 */
const SMALLEST = MIN_CIRCLE_SIZE / MAX_CIRCLE_SIZE

/**
 * One full breath takes 12 seconds, which makes five a minute.
 */
const PHASES = {
  INHALE: { scale: 1, duration: 4000, next: "EXHALE" },
  EXHALE: { scale: SMALLEST, duration: 8000, next: "INHALE" },
} as const

/** A circle that grows to breathe in and shrinks to breathe out. */
export const BreatheAnimation = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.CONTRACTION.BREATHING.ANIMATION",
  })
  const [phase, setPhase] = useState<keyof typeof PHASES>("INHALE")
  // Starts small, so that the first phase, `INHALE`, has room to grow.
  const scale = useAnimatedValue(SMALLEST)
  useEffect(() => {
    const { scale: toValue, duration, next } = PHASES[phase]
    const breath = Animated.timing(scale, { toValue, duration, useNativeDriver: NATIVE_DRIVER })
    // Stopping the animation also calls this, with `finished` false, so the cleanup does not set
    // off another phase.
    breath.start(({ finished }) => finished && setPhase(next))
    return () => breath.stop()
  }, [phase, scale])

  return (
    <View style={[styles.disc, styles.outer]}>
      <Animated.View style={[styles.disc, styles.breath, { transform: [{ scale }] }]} />
      <View style={[styles.disc, styles.centre]}>
        {(["INHALE", "EXHALE"] as const).map(name => (
          <Fade key={name} isVisible={name === phase} duration={1000} style={styles.label}>
            <Text font="bodyMdBold" color="primaryInverse" align="center">
              {t(name)}
            </Text>
          </Fade>
        ))}
      </View>
    </View>
  )
}

const { lilac } = colorTokens.accent

const styles = StyleSheet.create({
  disc: {
    width: MAX_CIRCLE_SIZE,
    height: MAX_CIRCLE_SIZE,
    borderRadius: MAX_CIRCLE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  outer: { backgroundColor: lilac.tertiary },
  breath: { position: "absolute", backgroundColor: lilac.secondary },
  centre: {
    width: MIN_CIRCLE_SIZE,
    height: MIN_CIRCLE_SIZE,
    backgroundColor: lilac.primaryHeavyContrast,
  },
  label: { position: "absolute" },
})
