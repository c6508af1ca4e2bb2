import { useCallback, useRef } from "react"
import type { GestureResponderEvent } from "react-native"

const BURST_MS = 400

type PressHandler = (event: GestureResponderEvent) => void

/** Runs the handler for the first press of a burst only, so that a double tap acts once. */
export const useDebouncedPress = (onPress?: PressHandler | null): PressHandler => {
  const latest = useRef(onPress)
  latest.current = onPress
  const lastRun = useRef(Number.NEGATIVE_INFINITY)

  return useCallback(event => {
    const now = Date.now()
    // A clock set back must not lock the button.
    if (Math.abs(now - lastRun.current) < BURST_MS) return
    lastRun.current = now
    latest.current?.(event)
  }, [])
}
