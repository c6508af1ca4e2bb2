/*
 * Floats a button over the lower right of its parent and mounts the bottom sheet that goes with
 * it. One call of useAddFertility supplies both the press handler and the sheet's props, so the
 * two share its state. The hook is given openOnboarding only when the user has no cycle
 * preferences. When it mounts, the button swells and shrinks a few times and then rests.
 */
import { useEffect } from "react"
import { useTranslation } from "react-i18next"
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { colorTokens } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

import { AddFertilityBottomSheet } from "./card/AddFertilityBottomSheet"
import { useAddFertility } from "./card/useAddFertility"
import { openOnboarding } from "./navigation"

const MARGIN = 16
/**
 * Has to stay even: the targets run 1, 0, 1, 0, so the last step brings the scale back to 1, while
 * an odd count would leave the button at 1.06. At 300 ms each the four take 1.2 s.
 */
const PULSES = 4

interface FloatingButtonProps {
  style?: StyleProp<ViewStyle>
  onPress: () => void
  /** Of one of the pulses that draw attention to it, in ms. */
  shakeDuration?: number
}

const FloatingButtonComponent = ({ style, onPress, shakeDuration = 300 }: FloatingButtonProps) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const progress = useAnimatedValue(0)

  useEffect(() => {
    const steps = Array.from({ length: PULSES }, (_, at) =>
      Animated.timing(progress, {
        toValue: (at + 1) % 2,
        duration: shakeDuration,
        useNativeDriver: NATIVE_DRIVER,
      }),
    )
    const pulse = Animated.sequence(steps)
    pulse.start()
    // Ends the run on unmount, and before a changed duration starts another on the same value.
    return () => pulse.stop()
  }, [progress, shakeDuration])

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 1.06] })
  return (
    <Animated.View
      style={[styles.floating, { bottom: MARGIN + bottom, transform: [{ scale }] }, style]}
    >
      <Button
        testID="addCycleEntry"
        label={t("FERTILITY.STICKY_BUTTON.CTA")}
        rightIcon={{ name: "add" }}
        style={styles.button}
        onPress={onPress}
      />
    </Animated.View>
  )
}

/** Adds to the cycle, or begins to follow it. */
export const AddEntryButton = () => {
  const { data: preferences, isLoading } = useCyclePreferences()
  const { add, sheet } = useAddFertility(preferences ? undefined : openOnboarding)
  // Until the query has loaded, missing preferences don't yet mean that the user has none, so a
  // press could wrongly be handled as the start of onboarding.
  if (isLoading) return null
  return (
    <>
      <FloatingButtonComponent onPress={add} />
      <AddFertilityBottomSheet {...sheet} />
    </>
  )
}

const styles = StyleSheet.create({
  floating: {
    position: "absolute",
    right: MARGIN,
    borderRadius: 24,
    elevation: 5,
    shadowColor: colorTokens.content.primary,
    shadowOffset: { width: 10, height: 4 },
    shadowOpacity: 0.5,
    shadowRadius: 6,
  },
  button: { minHeight: 44 },
})
