/*
 * Draws a row of bars at the top of a story, one for each item: full for those before the current
 * one, empty for those after it. Only the current bar follows the shared `progress`, so playing an
 * item doesn't render the header again.
 */
import { View } from "react-native"
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Stack } from "@/design/Stack"
import { borderRadius, colorTokens } from "@/design/tokens"

const { white, opacity } = colorTokens.primitives

/**
 * The bars share the width equally. The hidden overflow is what makes the moving fill work, as it
 * cuts off the part outside the bar.
 */
const BAR = { flex: 1, height: 4, borderRadius: borderRadius.round, overflow: "hidden" } as const
const TRACK = { ...BAR, backgroundColor: `${white}${opacity[30]}` }
const FULL = { ...BAR, backgroundColor: white }
const FILL = {
  width: "100%",
  height: "100%",
  borderRadius: borderRadius.round,
  backgroundColor: white,
} as const

/**
 * Slides a fill of full width in from the left: a progress of 0 moves it by -100%, out of sight,
 * 0.25 by -75% and 1 by 0%. More than 1 counts as 1, or the fill would move out at the right.
 */
const CurrentBar = ({ progress }: { progress: SharedValue<number> }) => {
  // Animating the width would need a layout in every frame.
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: `${(Math.min(progress.value, 1) - 1) * 100}%` }],
  }))
  return (
    <View style={TRACK}>
      <Animated.View style={[FILL, style]} />
    </View>
  )
}

interface StoryHeaderProps {
  progress: SharedValue<number>
  numberOfItems: number
  progressIndex: number
}

export const StoryHeader = ({ progress, numberOfItems, progressIndex }: StoryHeaderProps) => {
  const { top } = useSafeAreaInsets()
  return (
    <Stack.Row
      position="absolute"
      top={top + 4}
      left={0}
      right={0}
      paddingHorizontal={8}
      gap={4}
      pointerEvents="none"
      aria-hidden
    >
      {Array.from({ length: numberOfItems }, (_, index) => {
        const key = `bar${index}`
        return index === progressIndex ? (
          <CurrentBar key={key} progress={progress} />
        ) : (
          <View key={key} style={index < progressIndex ? FULL : TRACK} />
        )
      })}
    </Stack.Row>
  )
}
