import { useLayoutEffect } from "react"

import { getElapsedSeconds } from "@/domain/chronometer"

const TICK = 500

interface StoredChronometer {
  start: number | null
  now: number | null
  isRunning: boolean | null
}

/** Reads a stored chronometer and calls `tick` while it runs, which updates its time. */
export const useChronometer = (stored: StoredChronometer | undefined, tick: () => void) => {
  const isRunning = !!stored?.isRunning

  // Ticks before the first paint, as the app may have been closed for hours.
  useLayoutEffect(() => {
    if (!isRunning) return
    tick()
    const timer = setInterval(tick, TICK)
    return () => clearInterval(timer)
  }, [isRunning, tick])

  const clock = Date.now()
  const startTimestamp = stored?.start ?? clock
  const seconds = Math.max(0, getElapsedSeconds(startTimestamp, stored?.now ?? clock))
  return { startTimestamp, seconds, isRunning }
}
