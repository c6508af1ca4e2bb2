/*
 * Uncovers drawings as a slide's time passes, in a straight line with `Wipe` or around a centre
 * with `Sweep`. Both pass `elapsedMs` through `getAnimationRange` to get a share from 0 to 1,
 * which moves a clipping frame one way and its content the other, so that the drawing itself seems
 * to stand still. With reduced motion nothing moves and the share becomes the opacity instead.
 */
import type { PropsWithChildren } from "react"
import { StyleSheet, View } from "react-native"
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useReducedMotion,
} from "react-native-reanimated"

import { type AnimationWindow, getAnimationRange } from "./motion"

type RevealProps = PropsWithChildren<{
  elapsedMs: SharedValue<number>
  /** The time of the animation. Without it everything is visible. */
  config?: AnimationWindow
}>

/**
 * Gives a share of 1 from the start: at 0 ms, (0 - -1) / 1 is 1. With an offset of 0 the drawing
 * would begin hidden.
 */
const SEEN = { duration: 1, offset: -1 }

/**
 * Reveals a drawing from one edge to the other, between `from` and `to` in points. Two frames move
 * in opposite directions, so that nothing is drawn again.
 */
export const Wipe = ({
  elapsedMs,
  config = SEEN,
  axis,
  from = 0,
  to,
  size,
  children,
}: RevealProps & { axis: "x" | "y"; from?: number; to?: number; size: number }) => {
  const isStill = useReducedMotion()
  const { duration, offset } = config
  const end = to ?? size
  const share = useDerivedValue(() => getAnimationRange({ ms: elapsedMs.value, duration, offset }))
  // The points still covered. With `size` 200, `from` 20 and `to` 180, a share of 0.5 shows 100
  // and hides 100. At a share of 1 nothing is hidden, so whatever lies beyond `to` appears as
  // well.
  const hidden = useDerivedValue(() =>
    isStill || share.value === 1 ? 0 : size - (from + (end - from) * share.value),
  )
  const frame = useAnimatedStyle(() => ({
    opacity: isStill ? share.value : 1,
    transform: [axis === "x" ? { translateX: -hidden.value } : { translateY: -hidden.value }],
  }))
  const content = useAnimatedStyle(() => ({
    transform: [axis === "x" ? { translateX: hidden.value } : { translateY: hidden.value }],
  }))
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.clip, frame]}>
      <Animated.View style={[StyleSheet.absoluteFill, content]}>{children}</Animated.View>
    </Animated.View>
  )
}

/** Half of a round drawing, revealed by a turning frame. */
const SweepHalf = ({
  elapsedMs,
  config = SEEN,
  size,
  isLeft,
  children,
}: RevealProps & { size: number; isLeft: boolean }) => {
  const isStill = useReducedMotion()
  const { duration, offset } = config
  const share = useDerivedValue(() => getAnimationRange({ ms: elapsedMs.value, duration, offset }))
  // The left half opens during the first 180 degrees, the right half during the rest. At a share
  // of 0.25 their turns are 90 and 0, at 0.75 they are 0 and -90. The falling angle makes the
  // frame turn anticlockwise.
  const turn = useDerivedValue(() => {
    const seen = 360 * (isStill ? 1 : share.value)
    return 180 - (isLeft ? Math.min(seen, 180) : Math.max(seen, 180))
  })
  const plane = useAnimatedStyle(() => ({
    opacity: isStill ? share.value : 1,
    transform: [{ rotate: `${turn.value}deg` }],
  }))
  // Has to undo the plane's turn exactly. This works because both squares have the same size and
  // therefore the same centre.
  const content = useAnimatedStyle(() => ({ transform: [{ rotate: `${-turn.value}deg` }] }))
  const square = { width: size, height: size }
  const half = { width: size / 2, height: size }
  return (
    <View style={[styles.clip, styles.half, half, { left: isLeft ? 0 : size / 2 }]}>
      <Animated.View style={[square, { left: isLeft ? 0 : -size / 2 }, plane]}>
        <View style={[styles.clip, half]}>
          <Animated.View style={[square, content]}>{children}</Animated.View>
        </View>
      </Animated.View>
    </View>
  )
}

/** Reveals a round drawing anticlockwise, starting at the top. */
export const Sweep = (props: RevealProps & { size: number }) => (
  <View style={{ width: props.size, height: props.size }}>
    <SweepHalf {...props} isLeft />
    <SweepHalf {...props} isLeft={false} />
  </View>
)

const styles = StyleSheet.create({
  clip: { overflow: "hidden" },
  half: { position: "absolute", top: 0 },
})
