import { useEffect, useState } from "react"
import { Animated, Easing } from "react-native"
import { useAnimatedValue } from "@/platform/device/motion"

type Run = {
  /** When false, the number is at its target at once. */
  isAnimated: boolean
  duration: number
  delay?: number
  easing?: (share: number) => number
}

/** A number that counts up from 0 to its target, and continues when the target changes. */
export const useRunningNumber = (
  target: number,
  { isAnimated, duration, delay = 0, easing = Easing.inOut(Easing.ease) }: Run,
) => {
  const value = useAnimatedValue(isAnimated ? 0 : target)
  const [current, setCurrent] = useState(isAnimated ? 0 : target)

  useEffect(() => {
    const listener = value.addListener(state => setCurrent(state.value))
    return () => value.removeListener(listener)
  }, [value])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new look of the run starts none.
  useEffect(() => {
    if (!isAnimated) return value.setValue(target)
    const run = Animated.timing(value, {
      toValue: target,
      duration,
      delay,
      easing,
      useNativeDriver: false,
    })
    run.start()
    return () => run.stop()
  }, [value, target, isAnimated, delay])

  return current
}
