import { useEffect, useRef } from "react"

/** In ms, how long the animation that opens a screen takes. */
const MOVE_TIME = 300

/** Runs a function when the app is idle. Returns a function that cancels it. */
const whenIdle = (run: () => void) => {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback !== "function") {
    const timer = setTimeout(run, MOVE_TIME)
    return () => clearTimeout(timer)
  }
  const task = requestIdleCallback(run, { timeout: 1000 })
  return () => cancelIdleCallback(task)
}

/** For screens that only wait: calls `redirect` once `isReady`. */
export const useRedirection = (isReady: boolean, redirect: () => void) => {
  const latest = useRef(redirect)
  latest.current = redirect

  useEffect(() => {
    // Waits for the animation that opens this screen.
    if (isReady) return whenIdle(() => latest.current())
  }, [isReady])
}
