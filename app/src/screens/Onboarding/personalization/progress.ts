/*
 * Counts a number up frame by frame, slowly at both ends, for the bar and the percentage of a
 * section.
 */
import { useEffect, useRef, useState } from "react"

/** In ms, the duration of each animation. */
export const ANIMATION_MS = 1400

/**
 * Maps 0 to 1 onto itself: 0.25 gives 0.0625, 0.5 gives 0.5 and 0.75 gives 0.9375.
 */
export const easeInOut = (time: number) => (time < 0.5 ? 4 * time ** 3 : 1 - 4 * (1 - time) ** 3)

/** A whole number that counts up to the target. */
export const useDisplayedProgress = (target: number) => {
  const [shown, setShown] = useState(0)
  // A ref, so that the effect can read the latest number without running again for each one. A
  // target that changes halfway continues from there.
  const reached = useRef(0)

  useEffect(() => {
    const from = reached.current
    if (from === target) return
    let start: number | undefined
    const draw = (now: number) => {
      start ??= now
      const time = Math.min((now - start) / ANIMATION_MS, 1)
      reached.current = Math.round(from + (target - from) * easeInOut(time))
      setShown(reached.current)
      if (time < 1) frame = requestAnimationFrame(draw)
    }
    let frame = requestAnimationFrame(draw)
    return () => cancelAnimationFrame(frame)
  }, [target])

  return shown
}
