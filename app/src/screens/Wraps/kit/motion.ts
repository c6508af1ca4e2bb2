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
  /** The share of its duration by which a window overlaps the previous one. */
  overlapRatio?: number
}

/** The progress of a window, from 0 to 1. */
export const getAnimationRange = ({
  ms,
  duration,
  offset = 0,
}: AnimationWindow & { ms: number }) => {
  "worklet"
  return Math.min(Math.max((ms - offset) / duration, 0), 1)
}

/** Creates windows that follow one another. */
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

/** Creates the windows of a slide as a tuple, so that each index has a type. */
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

/**
 * Makes a label fly in from the right while it turns and grows. With reduced motion it just
 * appears.
 */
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

/** Scales something up from 0, with a bounce at the end. */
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

/** Fades something in while it rises by `distance` points. */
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
