/*
 * Draws a bubble with three hopping dots. Each dot has an animated value that runs evenly from 0
 * to 1 again and again, and an interpolation turns it into a height along a sampled sine curve.
 * The effect starts the loops once the reduced-motion setting is known, and stops them on unmount.
 */
import { useEffect, useState } from "react"
import { AccessibilityInfo, Animated, Easing, Platform, View } from "react-native"
import { useChatContext as useCoreChatContext } from "../core/context.tsx"
import type { MessageProps } from "../core/messageProps.ts"
import { useChatContext } from "./context.tsx"
import { createStyles } from "./theme.tsx"

/**
 * The bubble's width is worked out from this as well: three dots, two gaps and the padding on both
 * sides.
 */
const DOT_SIZE = 10
const HOP_MS = 800
/**
 * Waits of 0, 120 and 240 ms. The number of entries sets the number of dots, but the bubble's
 * width counts on three.
 */
const DELAYS = [0, 0.15 * HOP_MS, 0.3 * HOP_MS]

/**
 * Interpolation takes tables, not functions, so the sine is sampled at 17 points, both ends
 * included. At 4/16 the height is 4, at 12/16 it is -3.
 */
const STEPS = Array.from({ length: 17 }, (_, step) => step / 16)
/** Up by 4 points and back, then down by 3 and back. */
const HEIGHTS = STEPS.map(time => Math.sin(2 * Math.PI * time) * (time < 0.5 ? 4 : 3))

/**
 * The delay stands outside the loop and is waited out once, so the dots keep their distance.
 * Inside it, the rounds would last 800, 920 and 1040 ms and the dots would drift apart.
 */
const createHops = (dots: Animated.Value[]) =>
  dots.map((dot, index) =>
    Animated.sequence([
      Animated.delay(DELAYS[index]),
      Animated.loop(
        Animated.timing(dot, {
          toValue: 1,
          duration: HOP_MS,
          easing: Easing.linear,
          isInteraction: false,
          useNativeDriver: Platform.OS !== "web",
        }),
      ),
    ]),
  )

/** Shows that somebody is writing. */
export const TypingMessage = ({
  message,
  isFromUser,
  participantsCollection,
  style,
}: MessageProps) => {
  const { getMessageColor } = useCoreChatContext()
  const { texts } = useChatContext()
  const styles = useStyles()
  // Kept in state so that the same values last through every render. New ones would make the
  // effect stop and restart the hops.
  const [dots] = useState(() => DELAYS.map(() => new Animated.Value(0)))
  const participant = participantsCollection[message.participantId]
  const { textColor, backgroundColor } = getMessageColor({ message, participant, isFromUser })

  useEffect(() => {
    const hops = createHops(dots)
    // The setting arrives later. If the bubble is gone by then, this flag keeps the loops from
    // starting after the cleanup has stopped them.
    let isShown = true
    AccessibilityInfo.isReduceMotionEnabled().then(isReduced => {
      if (isShown && !isReduced) for (const hop of hops) hop.start()
    })
    return () => {
      isShown = false
      for (const hop of hops) hop.stop()
    }
  }, [dots])

  return (
    <View
      accessible
      role="img"
      accessibilityLabel={texts.typing}
      style={[styles.bubble, { backgroundColor }, style]}
    >
      {dots.map((dot, index) => {
        // Screen positions grow downwards, so the height is negated: a height of 4 becomes -4,
        // which is up.
        const translateY = dot.interpolate({
          inputRange: STEPS,
          outputRange: HEIGHTS.map(height => -height),
        })
        return (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: always three
            key={index}
            style={[styles.dot, { backgroundColor: textColor, transform: [{ translateY }] }]}
          />
        )
      })}
    </View>
  )
}

const useStyles = createStyles(({ dimensions, margins }) => ({
  bubble: {
    flexDirection: "row",
    gap: margins.default,
    width: 2 * dimensions.borderRadius + 3 * DOT_SIZE + 2 * margins.default,
    alignSelf: "flex-start",
    padding: dimensions.borderRadius,
    borderRadius: dimensions.borderRadius,
  },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
}))
