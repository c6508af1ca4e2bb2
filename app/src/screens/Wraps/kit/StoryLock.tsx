/*
 * Draws a lock with a reason below it, either alone through `StoryLock.Content` or at the bottom
 * of a gradient that covers the parent. Both take their colour from `getGround` of the current
 * accent, the function that also colours a `WrapSlide`.
 */
import { StyleSheet, type ViewProps } from "react-native"
import Animated, { type AnimatedProps } from "react-native-reanimated"

import { useAccentColor } from "@/design/colors"
import { Icon } from "@/design/Icon/Icon"
import { LinearGradient } from "@/design/LinearGradient"
import { getGround } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { PALE } from "./StoryPill"

interface StoryLockContentProps {
  label: string
  /** Uses the slide's own background instead of a white card. */
  inverse?: boolean
}

/**
 * On a white card the disc has the ground colour and the lock is light. `inverse` swaps this for a
 * pale disc with a lock in the ground colour, which stays visible on the ground itself.
 */
const StoryLockContent = ({ label, inverse = false }: StoryLockContentProps) => {
  const ground = getGround(useAccentColor()) as `#${string}`
  return (
    <Stack align="center" gap={8}>
      <Stack radius="round" padding={8} color={inverse ? PALE : ground}>
        <Icon name="lock_fill" size={48} color={inverse ? ground : "primaryInverse"} aria-hidden />
      </Stack>
      <Text font="bodyLg" align="center" color={inverse ? "primaryInverse" : "accentPrimary"}>
        {label}
      </Text>
    </Stack>
  )
}

/** Covers content that isn't available yet, and says why. */
export const StoryLock = ({
  label,
  style,
  ...props
}: AnimatedProps<ViewProps> & { label: string }) => {
  // Shared by all stops, so that only the opacity changes: the content shows through down to 0.3
  // and is fully covered from 0.8.
  const stopColor = getGround(useAccentColor())
  return (
    <Animated.View {...props} style={[StyleSheet.absoluteFill, styles.lock, style]}>
      <LinearGradient
        style={StyleSheet.absoluteFill}
        config={[
          { offset: "0.3", stopColor, stopOpacity: "0" },
          { offset: "0.8", stopColor, stopOpacity: "1" },
          { offset: "1", stopColor, stopOpacity: "1" },
        ]}
      />
      <StoryLockContent label={label} inverse />
    </Animated.View>
  )
}

// Lets a slide put the lock inside its own card, without the covering gradient.
StoryLock.Content = StoryLockContent

const styles = StyleSheet.create({
  lock: { alignItems: "center", justifyContent: "flex-end" },
})
