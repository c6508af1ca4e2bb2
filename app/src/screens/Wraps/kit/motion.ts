import {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
} from "react-native-reanimated"

/** A part of a slide's time, in ms of its `elapsedMs`. */
export interface AnimationWindow {
  duration: number
  offset?: number
}

interface StaggerGroup {
  durations: number[]
  /** By how much of its duration a window begins before the last one ends. */
  overlapRatio?: number
}

/** How much of a window is over, from 0 to 1. */
export const getAnimationRange = ({
  ms,
  duration,
  offset = 0,
}: AnimationWindow & { ms: number }) => {
  "worklet"
  return Math.min(Math.max((ms - offset) / duration, 0), 1)
}

/** Windows that follow each other. */
export const makeStaggerConfig = ({ timeline }: { timeline: StaggerGroup[] }) => {
  const windows: Required<AnimationWindow>[] = []
  let end = 0
  for (const { durations, overlapRatio = 0 } of timeline)
    for (const duration of durations) {
      const offset = windows.length ? end - duration * overlapRatio : 0
      windows.push({ duration, offset })
      end = offset + duration
    }
  return windows
}

/** The windows of a slide as constants, of which each exists. */
export const stagger = (...timeline: StaggerGroup[]) => {
  const windows = makeStaggerConfig({ timeline })
  const last = windows.at(-1) ?? { duration: 1, offset: 0 }
  return (index: number) => windows[index] ?? last
}

interface MotionProps {
  elapsedMs: SharedValue<number>
  config: AnimationWindow
}

interface PillMotionProps extends MotionProps {
  startPosition?: { translateX?: number }
  endPosition?: { translateX?: number; translateY?: number; rotate?: number }
}

const easeOut = Easing.out(Easing.cubic)

/** A label flies in from the right, turning and growing. With reduced motion it appears in its place. */
export const usePillRotateInRightAnimation = ({
  elapsedMs,
  config,
  startPosition: { translateX: startX = 500 } = {},
  endPosition: { translateX: endX = 0, translateY = 0, rotate = 0 } = {},
}: PillMotionProps) => {
  const isStill = useReducedMotion()
  return useAnimatedStyle(() => {
    const share = easeOut(getAnimationRange({ ms: elapsedMs.value, ...config }))
    const place = isStill ? 1 : share
    return {
      opacity: isStill ? share : 1,
      transform: [
        { translateX: startX + (endX - startX) * place },
        { translateY },
        { rotate: `${90 + (rotate - 90) * place}deg` },
        { scale: place },
      ],
    }
  })
}

/** Something grows out of nothing, a little beyond its size and back. */
export const useScaleInBounceAnimation = ({
  elapsedMs,
  config: { overshootRatio = 1.5, ...window },
}: MotionProps & { config: { overshootRatio?: number } }) => {
  const isStill = useReducedMotion()
  return useAnimatedStyle(() => {
    const left = 1 - getAnimationRange({ ms: elapsedMs.value, ...window })
    const scale = 1 - left * left * ((overshootRatio + 1) * left - overshootRatio)
    return isStill ? { opacity: 1 - left } : { transform: [{ scale }] }
  })
}

/** Something appears while it rises from below; `distance` in points. */
export const useFadeUpAnimation = ({
  elapsedMs,
  config,
  distance = 50,
}: MotionProps & { distance?: number }) => {
  const isStill = useReducedMotion()
  return useAnimatedStyle(() => {
    const share = easeOut(getAnimationRange({ ms: elapsedMs.value, ...config }))
    return {
      opacity: share,
      transform: [{ translateY: isStill ? 0 : distance * (1 - share) }],
    }
  })
}
